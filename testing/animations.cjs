/**
 * Mocks Reanimated. `speed` accelerates the animations in tests that wait for a loader:
 * `jest.mock('react-native-reanimated', () => jest.requireActual('testing/animations.cjs').mockAnimations({ speed: 20 }))`
 */
exports.mockAnimations = ({ speed = 1 } = {}) => {
  const mock = jest.requireActual('react-native-reanimated/mock');
  return {
    ...mock,
    // The library's own mock creates a new shared value on each render, and its scroll offset has no `get()`.
    useSharedValue: (value) => jest.requireActual('react').useState(() => mock.useSharedValue(value))[0],
    useScrollOffset: () => mock.useSharedValue(0),
    // The library's own mock ends immediately, which causes an endless loop in a loader that repeats its animation.
    withTiming: (target, { duration = 300 } = {}, onEnd) => {
      if (onEnd) {
        setTimeout(() => onEnd(true), duration / speed);
      }
      return target;
    },
  };
};
