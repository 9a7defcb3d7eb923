import { globSync } from 'node:fs';
import { join } from 'node:path';

function hasFile(pattern: string): boolean {
  return globSync(join(__dirname, pattern)).length > 0;
}

/** Excludes the packages' native code if the project was generated without a configuration file for Google services. */
const platforms = {
  ...(!hasFile('android/app/google-services.json') && { android: null }),
  ...(!hasFile('ios/*/GoogleService-Info.plist') && { ios: null }),
};

export default {
  dependencies: Object.fromEntries(
    ['app', 'analytics', 'messaging'].map((name) => [`@react-native-firebase/${name}`, { platforms }]),
  ),
};
