import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const LAST_VERSION = '28';

/**
 * Requests the permission for shared storage only up to Android 9, where expo-image-picker needs it to open the camera.
 */
export const withCameraOnOldPhones: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    for (const { $: permission } of android.modResults.manifest['uses-permission'] ?? []) {
      if (permission['android:name'] === 'android.permission.WRITE_EXTERNAL_STORAGE') {
        Object.assign(permission, { 'android:maxSdkVersion': LAST_VERSION });
      }
    }
    return android;
  });
