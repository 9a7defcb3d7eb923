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

/** These packages ship modern modules only, which must be compiled as our own code is. */
const COMPILED_PACKAGES = [
  '@fluent',
  '@formatjs',
  '@noble',
  '@reduxjs',
  '@rgrove/parse-xml',
  '@shopify/flash-list',
  'immer',
  'marked',
  'react-redux',
  'redux',
  'reselect',
];

const SCRIPTS = '\\.[jt]sx?$';
const [babel, options] = preset.transform[SCRIPTS];

module.exports = {
  ...preset,
  transform: {
    // Members get our own code from the React compiler, as experiments.reactCompiler of app.config.ts has it.
    [`${__dirname}/src/(?!.*\\.test\\.).*${SCRIPTS}`]: [
      babel,
      { ...options, caller: { ...options.caller, supportsReactCompiler: true } },
    ],
    ...preset.transform,
  },
  resolver: '<rootDir>/testing/resolver.cjs',
  testEnvironment: '<rootDir>/testing/environment.cjs',
  setupFiles: [...preset.setupFiles, '<rootDir>/testing/setup.cjs'],
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${COMPILED_PACKAGES.join('|')}|`),
  ),
  // A busy machine takes its time, and nobody waits longer than it does.
  testTimeout: 30_000,
  // A worker that has grown large takes longer to end than Jest waits, and is then taken for one that leaks.
  workerIdleMemoryLimit: '400MB',
  testMatch: ['**/*.test.{ts,tsx}'],
  moduleNameMapper: { ...preset.moduleNameMapper, [`^(${nativePackages.join('|')})$`]: '<rootDir>/testing/phone/$1' },
};
