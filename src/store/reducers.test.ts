import { reducers as libraryReducers } from '@/library';
import { WRITTEN_SLICES } from './persistence';
import { Reducers } from './reducers';

// A slice that nobody thought of would be written to the device, or be lost at every start.
test('the store knows each of its slices once, and which of them the device keeps', () => {
  const [ofLibrary, ofApplication] = [Object.keys(libraryReducers), Object.keys(Reducers)];
  expect([ofLibrary.length, ofApplication.length, WRITTEN_SLICES.length]).toEqual([21, 49, 36]);
  expect(ofApplication.filter((slice) => ofLibrary.includes(slice))).toEqual([]);
});
