/** The floors of the house, from the top down. Each may import those below it; src/README.md says what lives where. */
const floors = [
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

/** All that is loaded before the logo stands. It must not grow: whatever can wait comes with `Application.tsx`. */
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
  'src/platform/(buildConfiguration|captureException|crashReporting|deviceLog|fonts|reportConsole|setBrowserTitle|webAddress)',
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

const rule = (name, from, to) => ({ name, severity: 'error', from, to });

export default {
  forbidden: [
    rule('no circles', {}, { circular: true }),
    ...floors
      .slice(1)
      .map((floor, above) =>
        rule(
          `${floor} knows only the floors below it`,
          { path: `^src/${floor}/` },
          { path: `^src/(${floors.slice(0, above + 1).join('|')})/` },
        ),
      ),
    rule(
      'features meet at their index.ts',
      { path: '^src/features/([^/]+)/' },
      { path: '^src/features/[^/]+/', pathNot: ['^src/features/$1/', '^src/features/[^/]+/index\\.ts$'] },
    ),
    rule(
      'the library and the texts are reached through their index.ts',
      { path: '^src/([^/]+)/' },
      { path: '^src/(library|l10n)/', pathNot: ['^src/$1/', '^src/[^/]+/index\\.ts$'] },
    ),
    rule(
      'nothing more is loaded before the logo',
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
      'outside its own floor a file writes @/',
      { path: '^src/([^/]+)/' },
      { path: '^src/', pathNot: '^src/$1/', dependencyTypesNot: ['aliased'] },
    ),
    rule('every file stands on a floor', { path: '^src/', pathNot: `^src/(${floors.join('|')}|assets)/` }, {}),
  ],
  options: {
    // A test may bring anything together.
    exclude: '\\.test\\.tsx?$',
    doNotFollow: { path: 'node_modules' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    enhancedResolveOptions: { extensions: ['.ts', '.tsx'] },
  },
};
