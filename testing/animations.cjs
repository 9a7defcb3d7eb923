/**
 * Stands in for the package that moves things. Where a test waits for a loader, whose laps take their time:
 * `jest.mock('react-native-reanimated', () => jest.requireActual('testing/animations.cjs').mockAnimations({ speed: 20 }))`
 */
exports.mockAnimations = ({ speed = 1 } = {}) => {
  const mock = jest.requireActual('react-native-reanimated/mock');
  return {
    ...mock,
    // Its own values are forgotten between two drawings, and one of them can't be read as the real one is.
    useSharedValue: (value) => jest.requireActual('react').useState(() => mock.useSharedValue(value))[0],
    useScrollOffset: () => mock.useSharedValue(0),
    // Its own ends at once, so that a loader which starts anew at each end would never let go.
    withTiming: (target, { duration = 300 } = {}, onEnd) => {
      if (onEnd) {
        setTimeout(() => onEnd(true), duration / speed);
      }
      return target;
    },
  };
};
