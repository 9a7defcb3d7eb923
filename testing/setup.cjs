require('react-native-gesture-handler/jestSetup');
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-keyboard-controller', () => ({
  ...require('react-native-keyboard-controller/jest'),
  FocusedInputEvents: { addListener: () => ({ remove() {} }) },
}));
require('@shopify/flash-list/jestSetup');
jest.mock('react-native-reanimated', () => require('./animations.cjs').mockAnimations());

// A busy machine takes its time, and nobody waits longer than it does.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 15_000 });
  return library;
});

// Nothing here has a place on a screen.
require('@react-native/jest-preset/jest/MockNativeMethods').default.getBoundingClientRect = jest.fn(() => ({
  top: 0,
  bottom: 0,
  height: 0,
}));

// Nothing here knows when it is idle, so whatever waits for that comes next.
Object.assign(globalThis, {
  requestIdleCallback: (run) => setTimeout(run),
  cancelIdleCallback: (id) => clearTimeout(id),
});

// Tests provoke the faults of which the application warns its developers. Where the warning matters, they expect it.
console.warn = jest.fn();

// A component that is drawn alone, without the application around it, speaks English.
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
