/** The layers, from top to bottom. Each may only import those below it. src/README.md describes them. */
const layers = [
  'application',
  'navigation',
  'features',
  'ui',
  'hooks',
  'store',
  'analytics',
  'l10n',
  'api',
  'constants',
  'library',
  'platform',
];

/** Modules that are loaded before the logo is rendered. Keep this list short: import the rest in `Application.tsx`. */
const BEFORE_THE_LOGO = [
  'index',
  'src/application/App',
  'src/application/startup/(logFilter|startCrashReporting|startFirstPicture)',
  'src/features/start/loading/LogoOverlay',
  'src/ui/logo/(InstitutionLogo|ScaledImage|SvgDocument|SvgLogo)',
  'src/ui/motion/FadeIn',
  'src/ui/text/baseText',
  'src/ui/theme/(Colors|contrast|fonts|institutionColors|palette|sharedStyles)',
  'src/hooks/useDefaultBottomPadding',
  'src/constants/(geography|index)',
  'src/platform/(buildConfiguration|captureException|crashReporting|deviceLog|fonts|reportConsole|renderRootInBrowser|webAddress)',
].map((file) => `^${file}(\\.web)?\\.tsx?$`);
const PACKAGES_BEFORE_THE_LOGO = [
  '@expo-google-fonts',
  '@sentry/react-native',
  'color',
  'expo',
  'expo-constants',
  'react',
  'react-native',
  'react-native-safe-area-context',
  'react-native-svg',
].map((name) => `^(node_modules/)?${name}(/|$)`);

/**
 * A dependency breaks a rule when it matches both `from` and `to`, so an empty object places no
 * condition on that side.
 */
const rule = (name, from, to) => ({ name, severity: 'error', from, to });

/**
 * Since `slice(1)` shifts the index by one, `above + 1` is the number of layers above the current
 * one: `features` has index 1, so it may not import from `application|navigation`. In `to`, `$1`
 * stands for the folder captured by `from`, which lets a feature or layer import its own files
 * freely. The rule about the logo checks the imports of each listed module against the same list,
 * so a new static import there needs an entry, while `import()` and type-only imports are exempt.
 */
export default {
  forbidden: [
    rule('no circular imports', {}, { circular: true }),
    ...layers
      .slice(1)
      .map((layer, above) =>
        rule(
          `${layer} only imports the layers below it`,
          { path: `^src/${layer}/` },
          { path: `^src/(${layers.slice(0, above + 1).join('|')})/` },
        ),
      ),
    rule(
      'features import each other only through index.ts',
      { path: '^src/features/([^/]+)/' },
      { path: '^src/features/[^/]+/', pathNot: ['^src/features/$1/', '^src/features/[^/]+/index\\.ts$'] },
    ),
    rule(
      'the library and l10n are only imported through index.ts',
      { path: '^src/([^/]+)/' },
      { path: '^src/(library|l10n)/', pathNot: ['^src/$1/', '^src/[^/]+/index\\.ts$'] },
    ),
    rule(
      'no other modules are loaded before the logo',
      { path: BEFORE_THE_LOGO },
      {
        pathNot: [...BEFORE_THE_LOGO, ...PACKAGES_BEFORE_THE_LOGO, '^src/assets/'],
        dependencyTypesNot: ['dynamic-import', 'type-only'],
      },
    ),
    rule(
      'only App.tsx calls import()',
      { path: '^src/', pathNot: '^src/application/App\\.tsx$' },
      { dependencyTypes: ['dynamic-import'] },
    ),
    rule(
      'imports from other layers start with @/',
      { path: '^src/([^/]+)/' },
      { path: '^src/', pathNot: '^src/$1/', dependencyTypesNot: ['aliased'] },
    ),
    rule('every file belongs to a layer', { path: '^src/', pathNot: `^src/(${layers.join('|')}|assets)/` }, {}),
  ],
  options: {
    // Tests may import all layers.
    exclude: '\\.test\\.tsx?$',
    doNotFollow: { path: 'node_modules' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    enhancedResolveOptions: { extensions: ['.ts', '.tsx'] },
  },
};
