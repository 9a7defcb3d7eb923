import { DeviceEventEmitter, NativeModules } from 'react-native';
import { crashReporting } from './crashReporting';
import { zelleKits } from './zelle';

/** As React Native hands over a module that was written for it alone: its functions are inherited. */
function installKit(addListener: () => void) {
  NativeModules.JHAZelleManager = Object.create({ launch: async () => {}, addListener, removeListeners() {} });
}

test('a kit that was written for React Native alone is heard', () => {
  installKit(() => {});
  const hear = jest.fn();
  const subscription = zelleKits.onJhaStatus(hear);
  DeviceEventEmitter.emit('StatusChange', { status: 'visible' });
  subscription.remove();
  DeviceEventEmitter.emit('StatusChange', { status: 'success' });
  expect(hear.mock.calls).toEqual([['visible']]);
});

test('a kit that nobody can listen to is reported, and whoever tried goes on', () => {
  const report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
  const refusal = new Error('One argument is missing.');
  installKit(() => {
    throw refusal;
  });
  zelleKits.onJhaStatus(() => {}).remove();
  expect(report).toHaveBeenCalledWith(refusal, expect.anything());
});
