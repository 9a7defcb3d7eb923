// Calendar days depend on the time zone.
process.env.TZ = 'America/New_York';
// Prevents Expo from replacing Node's `fetch`.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const { readdirSync } = require('node:fs');
const preset = require('jest-expo/ios/jest-preset');

/** Names of the native packages that are mocked. Each has a file of the same name in testing/phone. */
const nativePackages = readdirSync('testing/phone', { recursive: true })
  .filter((file) => file.endsWith('.ts'))
  .map((file) => file.slice(0, -'.ts'.length));

/** Packages that only contain ES modules, which Jest has to compile. */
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
    // Applies the React compiler, as `experiments.reactCompiler` in app.config.ts does for builds.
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
  // Tests are slow on a busy machine.
  testTimeout: 30_000,
  // Large workers exit so slowly that Jest reports them as leaking, so they are restarted earlier.
  workerIdleMemoryLimit: '400MB',
  testMatch: ['**/*.test.{ts,tsx}'],
  moduleNameMapper: { ...preset.moduleNameMapper, [`^(${nativePackages.join('|')})$`]: '<rootDir>/testing/phone/$1' },
};
