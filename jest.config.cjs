// Calendar days must not depend on where the tests run.
process.env.TZ = 'America/New_York';
// Leaves Node's own network client in place.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const { readdirSync } = require('node:fs');
const preset = require('jest-expo/ios/jest-preset');

/** Each file in testing/phone stands in for the native package of its name. */
const nativePackages = readdirSync('testing/phone', { recursive: true })
  .filter((file) => file.endsWith('.ts'))
  .map((file) => file.slice(0, -'.ts'.length));

module.exports = {
  ...preset,
  testMatch: ['**/*.test.{ts,tsx}'],
  moduleNameMapper: { ...preset.moduleNameMapper, [`^(${nativePackages.join('|')})$`]: '<rootDir>/testing/phone/$1' },
};
