// Calendar days must not depend on where the tests run.
process.env.TZ = 'America/New_York';
// Leaves Node's own network client in place.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const preset = require('jest-expo/ios/jest-preset');

const NATIVE_PACKAGES = [
  '@sentry/react-native',
  'expo-application',
  'expo-constants',
  'expo-crypto',
  'expo-device',
  'expo-network',
  'react-native-keychain',
  'react-native-mmkv',
].join('|');

module.exports = {
  ...preset,
  testMatch: ['**/*.test.{ts,tsx}'],
  moduleNameMapper: { ...preset.moduleNameMapper, [`^(${NATIVE_PACKAGES})$`]: '<rootDir>/testing/phone/$1' },
};
