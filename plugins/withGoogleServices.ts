import { type ConfigPlugin, withAppDelegate, withPodfile, withPodfileProperties } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

const POD_SETTINGS = `
# Otherwise, each package would contain its own copy of the Firebase SDK.
$RNFirebaseDisableSPM = true
$RNFirebaseAsStaticFramework = true
# Excludes the code that reads the advertising ID.
$RNFirebaseAnalyticsWithoutAdIdSupport = true
`;

/**
 * Starts the institution's messaging and analytics services on iOS. On Android, they start automatically. Their
 * configuration files are set in `googleServicesFile`, and firebase.json limits the collected data.
 */
export const withGoogleServices: ConfigPlugin = (config) => {
  const withStart = withAppDelegate(config, (ios) => {
    const firstImport = 'internal import Expo\n';
    const start = '    let delegate = ReactNativeDelegate()\n';
    const withImport = replaceOnce(ios.modResults.contents, firstImport, `${firstImport}import FirebaseCore\n`);
    ios.modResults.contents = replaceOnce(withImport, start, `    FirebaseApp.configure()\n${start}`);
    return ios;
  });
  const withSettings = withPodfile(withStart, (ios) => {
    const start = 'prepare_react_native_project!\n';
    ios.modResults.contents = replaceOnce(ios.modResults.contents, start, start + POD_SETTINGS);
    return ios;
  });
  return withPodfileProperties(withSettings, (ios) => {
    ios.modResults['ios.useFrameworks'] = 'static';
    return ios;
  });
};
