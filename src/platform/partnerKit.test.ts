/*
 * Subscribes to a partner's events through `zelleKits` while a mock replaces the native module,
 * and checks both delivery and a failing subscription.
 */
import { DeviceEventEmitter, NativeModules } from 'react-native';
import { crashReporting } from './crashReporting';
import { zelleKits } from './zelle';

/** Mocks a plain React Native module, whose functions are inherited from its prototype. */
function installKit(addListener: () => void) {
  NativeModules.JHAZelleManager = Object.create({ launch: async () => {}, addListener, removeListeners() {} });
}

test('a listener receives the events of a plain React Native module until it is removed', () => {
  installKit(() => {});
  const hear = jest.fn();
  const subscription = zelleKits.onJhaStatus(hear);
  // React Native delivers native events through this shared emitter, so emitting here plays the
  // part of the native module.
  DeviceEventEmitter.emit('StatusChange', { status: 'visible' });
  subscription.remove();
  DeviceEventEmitter.emit('StatusChange', { status: 'success' });
  // The listener gets the bare status instead of the payload object, and 'success' is missing
  // because it came after `remove`.
  expect(hear.mock.calls).toEqual([['visible']]);
});

test('an error while subscribing to a native module is reported, but not thrown', () => {
  const report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
  const refusal = new Error('One argument is missing.');
  installKit(() => {
    throw refusal;
  });
  // Calling `remove` also checks that a failed subscription still returns a usable object.
  zelleKits.onJhaStatus(() => {}).remove();
  expect(report).toHaveBeenCalledWith(refusal, expect.anything());
});
