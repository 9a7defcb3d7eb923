import type { ExpoConfig } from 'expo/config';
import type { ConfigPlugin } from 'expo/config-plugins';
import { withCarefulRequests } from './plugins/withCarefulRequests.ts';
import { withoutDataTransfer } from './plugins/withoutDataTransfer.ts';
import { withPinnedCertificates } from './plugins/withPinnedCertificates.ts';
import { withPrivateScreen } from './plugins/withPrivateScreen.ts';
import { withRegisteredName } from './plugins/withRegisteredName.ts';
import { getBuildConfiguration, getLogoFile, readTenant } from './tenants/readTenant.ts';

const FONT_WEIGHTS = { Light: 300, Regular: 400, Medium: 500, SemiBold: 600, Bold: 700 };
const FONT_FILES = 'node_modules/@expo-google-fonts/mulish';

/** Android is told the family names that the styles use, such as "Mulish-SemiBold"; iOS reads them from the files. */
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
  const tenant = readTenant();
  const { APP_ICON, APP_NAME, BUNDLE_ID, PLAY_STORE_ID, PRIMARY_COLOR, UNIVERSAL_LINKS } = tenant;
  const icon = `./tenants/${APP_ICON}`;
  const logo = `./${getLogoFile(tenant) ?? 'src/assets/images/velto_greyscale_logo.png'}`;
  const fonts = fontDefinitions();
  const config: ExpoConfig = {
    name: APP_NAME,
    slug: 'quelm',
    version: '1.0.0',
    scheme: [...new Set([BUNDLE_ID, PLAY_STORE_ID])],
    orientation: 'portrait',
    icon,
    platforms: ['ios', 'android', 'web'],
    extra: getBuildConfiguration(tenant),
    ios: {
      bundleIdentifier: BUNDLE_ID,
      buildNumber: '1',
      associatedDomains: UNIVERSAL_LINKS ? [`applinks:${UNIVERSAL_LINKS}`] : [],
    },
    android: {
      package: PLAY_STORE_ID,
      versionCode: 1,
      allowBackup: false,
      backgroundColor: PRIMARY_COLOR,
      adaptiveIcon: { foregroundImage: icon, backgroundColor: PRIMARY_COLOR },
      intentFilters: UNIVERSAL_LINKS
        ? [
            {
              action: 'VIEW',
              autoVerify: true,
              data: [{ scheme: 'https', host: UNIVERSAL_LINKS }],
              category: ['BROWSABLE', 'DEFAULT'],
            },
          ]
        : [],
    },
    web: { bundler: 'metro', output: 'single', favicon: icon },
    experiments: { reactCompiler: true },
    plugins: [
      [
        'expo-splash-screen',
        { backgroundColor: PRIMARY_COLOR, image: logo, imageWidth: 264, android: { image: logo, imageWidth: 160 } },
      ],
      [
        'expo-font',
        { ios: { fonts: fonts.flatMap((font) => font.fontDefinitions.map(({ path }) => path)) }, android: { fonts } },
      ],
    ],
  };

  const nativeChanges: ConfigPlugin[] = [
    (native) => withRegisteredName(native, { name: 'quelm' }),
    (native) => withPinnedCertificates(native, { apiUrl: tenant.API_URL }),
    withCarefulRequests,
    withoutDataTransfer,
    ...(tenant.DISABLE_PRIVACY_SNAPSHOT ? [] : [withPrivateScreen]),
  ];
  return nativeChanges.reduce((changed, change) => change(changed), config);
};
