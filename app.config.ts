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
/** The display typeface by the names that the styles use. */
const DISPLAY_FONT_FILES = {
  Light: '300Light',
  Regular: '400Regular',
  Medium: '500Medium',
  Bold: '700Bold',
  Black: '800ExtraBold',
  Super: '900Black',
};

/** Android is told the family names that the styles use, such as "Mulish-SemiBold"; iOS reads them from the files. */
function fontDefinitions(): { fontFamily: string; fontDefinitions: { path: string; weight: number }[] }[] {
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
 * What the abilities of the phone need on Android. A new one adds its own, and for iOS a sentence that tells the member
 * why, to its entry among the plugins below. `npm run bundles` finds what a package asks for beyond that.
 */
const PERMISSIONS = [
  // The server, and whether it can be reached.
  'android.permission.INTERNET',
  'android.permission.ACCESS_NETWORK_STATE',
  // Faces and fingers, with which members sign in.
  'android.permission.USE_BIOMETRIC',
  'android.permission.USE_FINGERPRINT',
  // Haptics.
  'android.permission.VIBRATE',
  // The bank's messages.
  'android.permission.POST_NOTIFICATIONS',
  // Photos. See plugins/withCameraOnOldPhones.ts for the second.
  'android.permission.CAMERA',
  'android.permission.WRITE_EXTERNAL_STORAGE',
  // Branches and cash machines near the member, and how far away each is, while they look at the map. Android lets them
  // tell no more than their part of the town.
  'android.permission.ACCESS_COARSE_LOCATION',
  'android.permission.ACCESS_FINE_LOCATION',
];

/** The institution's messaging service keeps the phone awake while it hands a message over. */
const GOOGLE_SERVICES_PERMISSIONS = ['android.permission.WAKE_LOCK'];

/** Packages ask for these on behalf of functions that nothing here calls. */
const BLOCKED_PERMISSIONS = [
  // The advertising id, and who advertised the application.
  'com.google.android.gms.permission.AD_ID',
  'android.permission.ACCESS_ADSERVICES_AD_ID',
  'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
  'android.permission.ACCESS_WIFI_STATE',
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.RECEIVE_BOOT_COMPLETED',
  'android.permission.SYSTEM_ALERT_WINDOW',
  // To count unread messages on the application's icon, each phone maker has permissions of its own.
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

/** Apple's names for functions that could tell phones apart, each with Apple's code for what it is used for here. */
const REASONED_FUNCTIONS = {
  // The store's and the crash reporter's own files.
  FileTimestamp: 'C617.1',
  DiskSpace: 'E174.1',
  // Settings of this application alone.
  UserDefaults: 'CA92.1',
  // Time that has passed.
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
/** What the analytics service is told, and what it finds out: the city from the phone's address, and a number of its own. */
const ANALYTICS_DATA = ['ProductInteraction', 'CoarseLocation', 'DeviceID'];

/** Everything is linked to the member: crash reports and events carry their number too. */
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
    NSPrivacyAccessedAPITypes: Object.entries(REASONED_FUNCTIONS).map(([name, reason]) => ({
      NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${name}`,
      NSPrivacyAccessedAPITypeReasons: [reason],
    })),
    NSPrivacyCollectedDataTypes: [...new Set(Object.values(collected).flat())].map((name) =>
      describeData(name, findPurposes(name)),
    ),
  };
}

/** Sends the maps of the code, which make crash reports readable, to where those go. Local builds send none. */
function sendMaps(endpoint: string | undefined): NonNullable<ExpoConfig['plugins']> {
  if (!endpoint) {
    return [];
  }
  const { origin, hostname, pathname } = new URL(endpoint);
  // Sentry's own service takes reports and maps at different addresses, a server of the institution's at one.
  const url = hostname.endsWith('.sentry.io') ? 'https://sentry.io/' : origin + pathname.replace(/[^/]*\/?$/, '');
  return [['@sentry/react-native/expo', { url }]];
}

/** What phones draw before the application does, for which they need a file. */
function findFirstPicture(logo: string | undefined): string {
  if (!logo) {
    return './src/assets/images/velto_greyscale_logo.png';
  }
  // Without any picture, iPhones would open on white, and their project could not be built.
  return isAddress(logo) ? './src/assets/images/invisible.png' : `./tenants/${logo}`;
}

export default (): ExpoConfig => {
  const tenant = readTenant();
  const { APP_ICON, APP_NAME, BUNDLE_ID, IMAGES_BUCKET, PLAY_STORE_ID, PRIMARY_COLOR, UNIVERSAL_LINKS } = tenant;
  const { GOOGLE_SERVICES_FILE, GOOGLE_SERVICES_FILE_IOS } = tenant;
  // As the loading screen has it, which follows.
  const ground = PRIMARY_COLOR && getContrastingColors(PRIMARY_COLOR).ground;
  const icon = `./tenants/${APP_ICON}`;
  const logo = findFirstPicture(tenant.SPLASH_SCREEN_LOGO_URI);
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
              // All other pages of that site are for the browser, also when this application opens them.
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
          // Android draws no more than the outline of a message's icon. That of the application would be a blank square.
          icon: './src/assets/images/notification.png',
          // Apple signs the right to get messages only for an institution that has it.
          enableRemoteNotifications: Boolean(GOOGLE_SERVICES_FILE_IOS),
        },
      ],
      ...sendMaps(tenant.CRASH_REPORT_ENDPOINT),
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
