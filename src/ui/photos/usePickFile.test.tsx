/*
 * Answers the action sheet with a fixed button for each case, then compares both the result of
 * `usePickFile` and the names of the logged events.
 */
import { ActionSheetIOS } from 'react-native';
import { renderAppHook } from 'testing/renderApp';
import { analyticsMemory } from '@/platform/analytics';
import { usePickFile } from './usePickFile';

/**
 * Positions of the buttons in the sheet, which have to match the order of `options` in
 * `usePickFile`.
 */
const [TAKE, CHOOSE, CANCEL] = [0, 1, 2];
test.each([
  ['an error if access to the camera is denied', TAKE, { errorCode: 'permission' }, []],
  [
    'the photo that was selected in the library',
    CHOOSE,
    { assets: [{ uri: 'file:///photo.jpg', type: 'image/jpeg', base64: 'AA==' }] },
    ['select_media_library'],
  ],
  ['`didCancel` if the member cancels', CANCEL, { didCancel: true }, []],
])('usePickFile returns %s', async (_name, choice, expected, events) => {
  // The list is shared between the cases, so without this reset the library event would still be
  // present in the cancel case.
  analyticsMemory.events = [];
  jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockImplementation((_options, choose) => choose(choice));
  const { result } = await renderAppHook(() => usePickFile({ includeBase64: true }));
  expect(await result.current()).toEqual(expected);
  expect(analyticsMemory.events.map(({ name }) => name)).toEqual(events);
});
