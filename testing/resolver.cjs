const { resolver } = require('jest-expo/ios/jest-preset');

const resolve = require(resolver);

/** The animation library expects a native runtime, which only a phone has. Its browser twins run here. */
module.exports = (path, options) =>
  resolve(
    path,
    /\/(initializers|mappers)$/.test(path) && options.basedir.includes('react-native-reanimated')
      ? { ...options, extensions: options.extensions.filter((extension) => !extension.includes('native')) }
      : options,
  );
