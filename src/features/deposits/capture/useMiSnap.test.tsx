/*
 * Tests the order of steps around the camera, using a fake native module. The mocks for
 * orientation and camera write to `mockSteps`, and the tests play the camera by calling the
 * listeners kept in `mockListeners`.
 */
import { act, screen } from '@testing-library/react-native';
import { renderInApp } from 'testing/renderApp';
import { useMiSnap } from './useMiSnap';

/**
 * Jest moves `jest.mock` above these constants and lets its factories refer to them only because
 * their names start with `mock`.
 */
const mockSteps: string[] = [];
const mockPresent = jest.fn((side: string) => mockSteps.push(`presents ${side}`));
const mockListeners = new Map<string, (event: object) => void>();

// The native capture kit needs a licence and a camera.
jest.mock('expo', () => ({
  ...jest.requireActual('expo'),
  requireOptionalNativeModule: () => ({
    // The arrow function reads `mockPresent` when the camera opens. Passing it directly could read
    // it before it is initialized.
    present: (side: string) => mockPresent(side),
    addListener: (name: string, listener: () => void) => {
      mockListeners.set(name, listener);
      return { remove: () => mockListeners.delete(name) };
    },
  }),
}));
jest.mock('expo-screen-orientation', () => ({
  ...jest.requireActual('expo-screen-orientation'),
  unlockAsync: async () => mockSteps.push('unlocks'),
  lockAsync: async () => mockSteps.push('locks'),
}));

let photograph: ReturnType<typeof useMiSnap>;

function Tile() {
  // Hands the hook's function to the tests, since a hook can only be called while rendering.
  photograph = useMiSnap();
  return null;
}

test.each([
  ['onSuccess', { result: 'photo' }, ['hands over photo'], undefined],
  ['onError', { error: 'It is too dark.' }, [], 'It is too dark.'],
  ['onCancel', {}, [], undefined],
])(
  'after the camera’s event %s, the screen is locked to portrait before a photo is returned',
  async (event, payload, handedOver, notice) => {
    // The array is shared by all cases.
    mockSteps.length = 0;
    await renderInApp(<Tile />);
    const handOver = (image: string) => mockSteps.push(`hands over ${image}`);
    await act(async () => {
      // Called twice, as by a second tap while the camera opens.
      for (const onCapture of [() => {}, handOver]) {
        // The second call finds the camera busy but replaces the request, so `handOver` gets the
        // photo.
        photograph({ side: 'back', onCapture });
      }
    });
    expect(mockSteps).toEqual(['unlocks', 'presents back']);
    await act(async () => mockListeners.get(event)?.(payload));
    expect(mockSteps).toEqual(['unlocks', 'presents back', 'locks', ...handedOver]);
    // Whichever event ends the capture, all three listeners must be gone.
    expect(mockListeners.size).toBe(0);
    if (notice) {
      expect(await screen.findByText(notice)).toBeOnTheScreen();
    }
  },
);

test('a camera that fails to open shows an error, and the next tap tries again', async () => {
  // Fails once, so the second tap reaches the normal mock.
  mockPresent.mockImplementationOnce(() => {
    throw new Error('In use');
  });
  await renderInApp(<Tile />);
  const onCapture = jest.fn();
  // The promise resolves after the photo, so it isn't awaited here.
  const tap = () => act(async () => void photograph({ side: 'front', onCapture }));
  await tap();
  expect(await screen.findByText('The camera could not be opened. Please try again.')).toBeOnTheScreen();
  await tap();
  await act(async () => mockListeners.get('onSuccess')?.({ result: 'photo' }));
  expect(onCapture).toHaveBeenCalledWith('photo');
});
