const { resolver } = require('jest-expo/ios/jest-preset');

const resolve = require(resolver);

/**
 * Reanimated requires a native runtime, which Jest doesn't have. These two modules are replaced by their web versions.
 */
module.exports = (path, options) =>
  resolve(
    path,
    /\/(initializers|mappers)$/.test(path) && options.basedir.includes('react-native-reanimated')
      ? { ...options, extensions: options.extensions.filter((extension) => !extension.includes('native')) }
      : options,
  );
