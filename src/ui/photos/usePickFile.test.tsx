import { useActionSheet } from '@expo/react-native-action-sheet';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { analyticsMemory } from '@/platform/analytics';
import { usePickFile } from './usePickFile';

jest.mock('@expo/react-native-action-sheet');

const [TAKE, CHOOSE, CANCEL] = [0, 1, 2];
const SCREEN = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

const wrapper = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={SCREEN}>{children}</SafeAreaProvider>
);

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
  jest.mocked(useActionSheet).mockReturnValue({ showActionSheetWithOptions: (_options, choose) => choose(choice) });
  const { result } = await renderHook(() => usePickFile({ includeBase64: true }), { wrapper });
  expect(await result.current()).toEqual(expected);
  expect(analyticsMemory.events.map(({ name }) => name)).toEqual(events);
});
