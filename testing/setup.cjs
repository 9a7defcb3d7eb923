require('react-native-gesture-handler/jestSetup');
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));
require('@shopify/flash-list/jestSetup');
jest.mock('react-native-reanimated', () => {
  const mock = require('react-native-reanimated/mock');
  // Its own gives a value that can't be read as the real one is.
  return { ...mock, useScrollOffset: () => mock.useSharedValue(0) };
});
