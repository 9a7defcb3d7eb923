import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

const RELEASE_KEY = `        release {
            storeFile findProperty('releaseStoreFile') ? file(findProperty('releaseStoreFile')) : null
            storePassword findProperty('releaseStorePassword')
            keyAlias findProperty('releaseKeyAlias')
            keyPassword findProperty('releaseKeyPassword')
        }
`;

/**
 * Signs Android releases with the key from Gradle's properties. Without a key, the build fails. The debug key is
 * public, so anyone could replace an app that is signed with it.
 */
export const withReleaseKey: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (android) => {
    const keys = '    signingConfigs {\n';
    const source = replaceOnce(android.modResults.contents, keys, keys + RELEASE_KEY);
    const debugKey = 'signed-apk-android.\n            signingConfig signingConfigs.debug';
    android.modResults.contents = replaceOnce(source, debugKey, debugKey.replace(/debug$/, 'release'));
    return android;
  });
