import { globSync } from 'node:fs';
import { join } from 'node:path';

/** A project that was generated without the configuration of the institution's services gets none of their native code. */
function hasFile(pattern: string): boolean {
  return globSync(join(__dirname, pattern)).length > 0;
}

const platforms = {
  ...(!hasFile('android/app/google-services.json') && { android: null }),
  ...(!hasFile('ios/*/GoogleService-Info.plist') && { ios: null }),
};

export default {
  dependencies: Object.fromEntries(
    ['app', 'analytics', 'messaging'].map((name) => [`@react-native-firebase/${name}`, { platforms }]),
  ),
};
