import type { ExpoConfig } from 'expo/config';
import { withPinnedCertificates } from './plugins/withPinnedCertificates.ts';
import { withRegisteredName } from './plugins/withRegisteredName.ts';
import { readTenant } from './tenants/readTenant.ts';

const FONT_WEIGHTS = { Light: 300, Regular: 400, Medium: 500, SemiBold: 600, Bold: 700 };
const FONT_FILES = 'node_modules/@expo-google-fonts/mulish';

/** Android and iOS know each typeface by the family names that the styles use, such as "Mulish-SemiBold". */
function fontDefinitions(): { fontFamily: string; fontDefinitions: { path: string; weight: number }[] }[] {
  return Object.entries(FONT_WEIGHTS).flatMap(([name, weight]) =>
    ['', 'Italic'].map((slant) => {
      const file = `${weight}${name}${slant && '_Italic'}`;
      return {
        fontFamily: `Mulish-${name}${slant}`,
        fontDefinitions: [{ path: `${FONT_FILES}/${file}/Mulish_${file}.ttf`, weight }],
      };
    }),
  );
}

export default (): ExpoConfig => {
  const tenant = readTenant(process.env.TENANT);
  const icon = `./tenants/${tenant.APP_ICON}`;
  const fonts = fontDefinitions();
  const config: ExpoConfig = {
    name: tenant.APP_NAME,
    slug: 'quelm',
    version: '1.0.0',
    scheme: [...new Set([tenant.BUNDLE_ID, tenant.PLAY_STORE_ID])],
    orientation: 'portrait',
    icon,
    backgroundColor: tenant.PRIMARY_COLOR,
    platforms: ['ios', 'android', 'web'],
    extra: tenant,
    ios: {
      bundleIdentifier: tenant.BUNDLE_ID,
      buildNumber: '1',
      associatedDomains: tenant.UNIVERSAL_LINKS ? [`applinks:${tenant.UNIVERSAL_LINKS}`] : [],
    },
    android: {
      package: tenant.PLAY_STORE_ID,
      versionCode: 1,
      allowBackup: false,
      adaptiveIcon: { foregroundImage: icon, backgroundColor: tenant.PRIMARY_COLOR },
      intentFilters: tenant.UNIVERSAL_LINKS
        ? [
            {
              action: 'VIEW',
              autoVerify: true,
              data: [{ scheme: 'https', host: tenant.UNIVERSAL_LINKS }],
              category: ['BROWSABLE', 'DEFAULT'],
            },
          ]
        : [],
    },
    web: { bundler: 'metro', output: 'single', favicon: icon },
    experiments: { reactCompiler: true },
    plugins: [
      ['expo-splash-screen', { backgroundColor: tenant.PRIMARY_COLOR }],
      [
        'expo-font',
        { ios: { fonts: fonts.flatMap((font) => font.fontDefinitions.map(({ path }) => path)) }, android: { fonts } },
      ],
    ],
  };
  return withRegisteredName(withPinnedCertificates(config, { apiUrl: tenant.API_URL }), { name: 'quelm' });
};
