import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const LAST_VERSION = '28';

/** Up to Android 9 the photo library opens the camera only if it may write to shared storage. Later phones aren't asked. */
export const withCameraOnOldPhones: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    for (const { $: permission } of android.modResults.manifest['uses-permission'] ?? []) {
      if (permission['android:name'] === 'android.permission.WRITE_EXTERNAL_STORAGE') {
        Object.assign(permission, { 'android:maxSdkVersion': LAST_VERSION });
      }
    }
    return android;
  });
