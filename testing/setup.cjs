require('react-native-gesture-handler/jestSetup');
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-keyboard-controller', () => ({
  ...require('react-native-keyboard-controller/jest'),
  FocusedInputEvents: { addListener: () => ({ remove() {} }) },
}));
require('@shopify/flash-list/jestSetup');
jest.mock('react-native-reanimated', () => require('./animations.cjs').mockAnimations());

// Long enough for a slow machine. Waiting ends as soon as the condition is met.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 15_000 });
  return library;
});

// Jest has no layout, so every view has the same position.
require('@react-native/jest-preset/jest/MockNativeMethods').default.getBoundingClientRect = jest.fn(() => ({
  top: 0,
  bottom: 0,
  height: 0,
}));

// Jest has no idle periods, so idle callbacks run after a timeout of 0.
Object.assign(globalThis, {
  requestIdleCallback: (run) => setTimeout(run),
  cancelIdleCallback: (id) => clearTimeout(id),
});

// Hides warnings, because many tests cause them on purpose. Tests can still check the calls of this mock.
console.warn = jest.fn();

// Components without a localization provider are rendered in English.
jest.mock('@fluent/react', () => {
  const { useLocalization: readContext, ...fluent } = jest.requireActual('@fluent/react');
  const english = { l10n: new fluent.ReactLocalization([], null, () => {}) };
  const useLocalization = () => {
    try {
      return readContext();
    } catch {
      return english;
    }
  };
  return { ...fluent, useLocalization };
});
