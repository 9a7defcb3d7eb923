import { ActionSheetIOS } from 'react-native';
import { renderAppHook } from 'testing/renderApp';
import { analyticsMemory } from '@/platform/analytics';
import { usePickFile } from './usePickFile';

const [TAKE, CHOOSE, CANCEL] = [0, 1, 2];
test.each([
  ['the camera refused', TAKE, { errorCode: 'permission' }, []],
  [
    'a photo of the library',
    CHOOSE,
    { assets: [{ uri: 'file:///photo.jpg', type: 'image/jpeg', base64: 'AA==' }] },
    ['select_media_library'],
  ],
  ['nothing', CANCEL, { didCancel: true }, []],
])('picking %s', async (_name, choice, expected, events) => {
  analyticsMemory.events = [];
  jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockImplementation((_options, choose) => choose(choice));
  const { result } = await renderAppHook(() => usePickFile({ includeBase64: true }));
  expect(await result.current()).toEqual(expected);
  expect(analyticsMemory.events.map(({ name }) => name)).toEqual(events);
});
