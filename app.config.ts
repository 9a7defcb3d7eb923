import type { ExpoConfig } from 'expo/config';
import type { ConfigPlugin } from 'expo/config-plugins';
import { withCameraOnOldPhones } from './plugins/withCameraOnOldPhones.ts';
import { withClipboardExpiry } from './plugins/withClipboardExpiry.ts';
import { withGoogleServices } from './plugins/withGoogleServices.ts';
import { withHiddenRecentsPreview } from './plugins/withHiddenRecentsPreview.ts';
import { withLightAppearance } from './plugins/withLightAppearance.ts';
import { withoutDataTransfer } from './plugins/withoutDataTransfer.ts';
import { withoutOldLinks } from './plugins/withoutOldLinks.ts';
import { withPinnedCertificates } from './plugins/withPinnedCertificates.ts';
import { withProguardRules } from './plugins/withProguardRules.ts';
import { withRecordedTenant } from './plugins/withRecordedTenant.ts';
import { withRegisteredName } from './plugins/withRegisteredName.ts';
import { withReleaseKey } from './plugins/withReleaseKey.ts';
import { withSecureHttpClient } from './plugins/withSecureHttpClient.ts';
import { getBucketAddress } from './src/l10n/objectStorage.ts';
import { getContrastingColors } from './src/ui/theme/contrast.ts';
import { getBuildConfiguration, isAddress, readTenant } from './tenants/readTenant.ts';

const FONT_WEIGHTS = { Light: 300, Regular: 400, Medium: 500, SemiBold: 600, Bold: 700 };
const FONT_FILES = 'node_modules/@expo-google-fonts/mulish';
/** Weights of the display typeface, by the names that the styles use. */
const DISPLAY_FONT_FILES = {
  Light: '300Light',
  Regular: '400Regular',
  Medium: '500Medium',
  Bold: '700Bold',
  Black: '800ExtraBold',
  Super: '900Black',
};

/** Returns the fonts with the family names that the styles use, such as "Mulish-SemiBold". iOS needs only the files. */
function getFontFamilies(): { fontFamily: string; fontDefinitions: { path: string; weight: number }[] }[] {
  const textFonts = Object.entries(FONT_WEIGHTS).flatMap(([name, weight]) =>
    ['', 'Italic'].map((slant) => {
      const file = `${weight}${name}${slant && '_Italic'}`;
      return {
        fontFamily: `Mulish-${name}${slant}`,
        fontDefinitions: [{ path: `${FONT_FILES}/${file}/Mulish_${file}.ttf`, weight }],
      };
    }),
  );
  const displayFonts = Object.entries(DISPLAY_FONT_FILES).map(([name, file]) => {
    const path = `node_modules/@expo-google-fonts/fraunces/${file}/Fraunces_${file}.ttf`;
    return { fontFamily: `Velto-Matiere-${name}`, fontDefinitions: [{ path, weight: Number.parseInt(file, 10) }] };
  });
  return [...textFonts, ...displayFonts];
}

/**
 * Android permissions, with the function that needs each. The texts of iOS permission prompts are in `infoPlist` and
 * `plugins` below. `npm run bundles` fails if a package requests another permission.
 */
const PERMISSIONS = [
  // Requests to the server, and the connection status.
  'android.permission.INTERNET',
  'android.permission.ACCESS_NETWORK_STATE',
  // Biometric sign-in.
  'android.permission.USE_BIOMETRIC',
  'android.permission.USE_FINGERPRINT',
  // Haptics.
  'android.permission.VIBRATE',
  // Push notifications.
  'android.permission.POST_NOTIFICATIONS',
  // Photos. plugins/withCameraOnOldPhones.ts explains the permission for storage.
  'android.permission.CAMERA',
  'android.permission.WRITE_EXTERNAL_STORAGE',
  // Distances to branches and ATMs, while the map is open. Members can choose to share only an approximate location.
  'android.permission.ACCESS_COARSE_LOCATION',
  'android.permission.ACCESS_FINE_LOCATION',
];

/** Firebase keeps the phone awake while it delivers a push notification. */
const GOOGLE_SERVICES_PERMISSIONS = ['android.permission.WAKE_LOCK'];

/** Permissions that packages request for functions that this application doesn't use. */
const BLOCKED_PERMISSIONS = [
  // Advertising ID and install attribution.
  'com.google.android.gms.permission.AD_ID',
  'android.permission.ACCESS_ADSERVICES_AD_ID',
  'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
  'android.permission.ACCESS_WIFI_STATE',
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.RECEIVE_BOOT_COMPLETED',
  'android.permission.SYSTEM_ALERT_WINDOW',
  // Number of unread messages on the app icon. Each phone manufacturer has its own permissions.
  'android.permission.READ_APP_BADGE',
  'com.anddoes.launcher.permission.UPDATE_COUNT',
  'com.htc.launcher.permission.READ_SETTINGS',
  'com.htc.launcher.permission.UPDATE_SHORTCUT',
  'com.huawei.android.launcher.permission.CHANGE_BADGE',
  'com.huawei.android.launcher.permission.READ_SETTINGS',
  'com.huawei.android.launcher.permission.WRITE_SETTINGS',
  'com.majeur.launcher.permission.UPDATE_BADGE',
  'com.oppo.launcher.permission.READ_SETTINGS',
  'com.oppo.launcher.permission.WRITE_SETTINGS',
  'com.sec.android.provider.badge.permission.READ',
  'com.sec.android.provider.badge.permission.WRITE',
  'com.sonyericsson.home.permission.BROADCAST_BADGE',
  'com.sonymobile.home.permission.PROVIDER_INSERT_BADGE',
  'me.everything.badger.permission.BADGE_COUNT_READ',
  'me.everything.badger.permission.BADGE_COUNT_WRITE',
];

/** Apple's "required reason APIs", which could identify a phone, with Apple's code for the reason of their use. */
const REQUIRED_REASON_APIS = {
  // Files of the encrypted store and the crash reporter.
  FileTimestamp: 'C617.1',
  DiskSpace: 'E174.1',
  // Only this application's settings.
  UserDefaults: 'CA92.1',
  // Elapsed time.
  SystemBootTime: '35F9.1',
};

const MEMBER_DATA = [
  'UserID',
  'Name',
  'EmailAddress',
  'PhoneNumber',
  'PhysicalAddress',
  'OtherFinancialInfo',
  'PhotosorVideos',
  'CoarseLocation',
  'PreciseLocation',
];
const CRASH_REPORT_DATA = ['CrashData', 'OtherDiagnosticData'];
/** Analytics events, and the data that the service adds: the city of the IP address, and its own id for the device. */
const ANALYTICS_DATA = ['ProductInteraction', 'CoarseLocation', 'DeviceID'];

/** All data is linked to the member, because crash reports and analytics events contain the member's id too. */
function describeData(name: string, purposes: string[]) {
  return {
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${name}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: purposes.map((purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`),
  };
}

function createPrivacyManifest(hasAnalytics: boolean) {
  const collected = {
    AppFunctionality: [...MEMBER_DATA, ...CRASH_REPORT_DATA],
    Analytics: hasAnalytics ? ANALYTICS_DATA : [],
  };
  const findPurposes = (name: string) =>
    Object.entries(collected).flatMap(([purpose, names]) => (names.includes(name) ? [purpose] : []));
  return {
    NSPrivacyTracking: false,
    NSPrivacyAccessedAPITypes: Object.entries(REQUIRED_REASON_APIS).map(([name, reason]) => ({
      NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${name}`,
      NSPrivacyAccessedAPITypeReasons: [reason],
    })),
    NSPrivacyCollectedDataTypes: [...new Set(Object.values(collected).flat())].map((name) =>
      describeData(name, findPurposes(name)),
    ),
  };
}

/** Returns the plugin that uploads the source maps for crash reports. Local builds may have no endpoint for them. */
function getSourceMapPlugins(endpoint: string | undefined): NonNullable<ExpoConfig['plugins']> {
  if (!endpoint) {
    return [];
  }
  const { origin, hostname, pathname } = new URL(endpoint);
  // Sentry's own service receives source maps at another URL than reports. A self-hosted server uses the same URL.
  const url = hostname.endsWith('.sentry.io') ? 'https://sentry.io/' : origin + pathname.replace(/[^/]*\/?$/, '');
  return [['@sentry/react-native/expo', { url }]];
}

/** Returns the image file for the splash screen, which can't load a URL. */
function getSplashImage(logo: string | undefined): string {
  if (!logo) {
    return './src/assets/images/velto_greyscale_logo.png';
  }
  // Without an image, the iOS splash screen would be white, and the iOS project couldn't be built.
  return isAddress(logo) ? './src/assets/images/invisible.png' : `./tenants/${logo}`;
}

export default (): ExpoConfig => {
  const tenant = readTenant();
  const { APP_ICON, APP_NAME, BUNDLE_ID, IMAGES_BUCKET, PLAY_STORE_ID, PRIMARY_COLOR, UNIVERSAL_LINKS } = tenant;
  const { GOOGLE_SERVICES_FILE, GOOGLE_SERVICES_FILE_IOS } = tenant;
  // The loading screen, which follows the splash screen, has the same colour.
  const ground = PRIMARY_COLOR && getContrastingColors(PRIMARY_COLOR).ground;
  const icon = `./tenants/${APP_ICON}`;
  const logo = getSplashImage(tenant.SPLASH_SCREEN_LOGO_URI);
  const fonts = getFontFamilies();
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
      userInterfaceStyle: 'light',
      associatedDomains: UNIVERSAL_LINKS ? [`applinks:${UNIVERSAL_LINKS}`] : [],
      googleServicesFile: GOOGLE_SERVICES_FILE_IOS && `./tenants/${GOOGLE_SERVICES_FILE_IOS}`,
      privacyManifests: createPrivacyManifest(Boolean(GOOGLE_SERVICES_FILE_IOS)),
      infoPlist: { NSFaceIDUsageDescription: 'Sign in and confirm payments without typing your password.' },
    },
    android: {
      package: PLAY_STORE_ID,
      versionCode: 1,
      googleServicesFile: GOOGLE_SERVICES_FILE && `./tenants/${GOOGLE_SERVICES_FILE}`,
      allowBackup: false,
      permissions: [...PERMISSIONS, ...(GOOGLE_SERVICES_FILE ? GOOGLE_SERVICES_PERMISSIONS : [])],
      blockedPermissions: BLOCKED_PERMISSIONS,
      backgroundColor: ground,
      adaptiveIcon: { foregroundImage: icon, backgroundColor: PRIMARY_COLOR },
      intentFilters: UNIVERSAL_LINKS
        ? [
            {
              action: 'VIEW',
              autoVerify: true,
              // All other pages of this website open in the browser, even from a link in this application.
              data: [{ scheme: 'https', host: UNIVERSAL_LINKS, pathPrefix: '/mobile/' }],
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
        { backgroundColor: ground, image: logo, imageWidth: 264, android: { image: logo, imageWidth: 160 } },
      ],
      [
        'expo-font',
        { ios: { fonts: fonts.flatMap((font) => font.fontDefinitions.map(({ path }) => path)) }, android: { fonts } },
      ],
      [
        'expo-image-picker',
        {
          cameraPermission: 'Take photos to send to your institution.',
          photosPermission: 'Choose photos to send to your institution.',
          microphonePermission: false,
        },
      ],
      [
        'expo-notifications',
        {
          // Android draws only the outline of a notification's icon, so the app icon would be a blank square.
          icon: './src/assets/images/notification.png',
          // Apple only signs the entitlement for push notifications if the institution has registered for them.
          enableRemoteNotifications: Boolean(GOOGLE_SERVICES_FILE_IOS),
        },
      ],
      ...getSourceMapPlugins(tenant.CRASH_REPORT_ENDPOINT),
      ['react-native-maps', { androidGoogleMapsApiKey: tenant.GOOGLE_MAPS_KEY }],
      [
        'expo-location',
        {
          locationWhenInUsePermission: 'Find branches and cash machines near you, and see how far away each one is.',
          locationAlwaysAndWhenInUsePermission: false,
          locationAlwaysPermission: false,
          locationFullAccuracyPermission: false,
          motionUsagePermission: false,
        },
      ],
    ],
  };

  const addresses = [tenant.API_URL, ...(IMAGES_BUCKET ? [getBucketAddress(IMAGES_BUCKET)] : [])];
  const nativeChanges: ConfigPlugin[] = [
    (native) => withRecordedTenant(native, { tenant: tenant.ENV_NAME }),
    (native) => withRegisteredName(native, { name: 'quelm' }),
    (native) => withPinnedCertificates(native, { addresses }),
    withSecureHttpClient,
    withCameraOnOldPhones,
    withClipboardExpiry,
    withProguardRules,
    withoutDataTransfer,
    withLightAppearance,
    withoutOldLinks,
    withReleaseKey,
    ...(GOOGLE_SERVICES_FILE_IOS ? [withGoogleServices] : []),
    ...(tenant.DISABLE_PRIVACY_SNAPSHOT ? [] : [withHiddenRecentsPreview]),
  ];
  return nativeChanges.reduce((changed, change) => change(changed), config);
};
