/*
 * An application slice with a key of the library would silently replace that slice in `reducers`.
 */
import { reducers as libraryReducers } from '@/library';
import { Reducers } from './reducers';

test('no slice of the application has the same key as a slice of the library', () => {
  expect(Object.keys(Reducers).filter((slice) => slice in libraryReducers)).toEqual([]);
});
