import { type ConfigPlugin, withAppDelegate, withMainApplication } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

// By default Android sends a request again when a connection breaks under it, payments included.
const ANDROID_CLIENT = `    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .retryOnConnectionFailure(false)
        .build()
    }
`;

const IOS_CACHE = '    URLCache.shared = URLCache(memoryCapacity: 20_000_000, diskCapacity: 0)\n';

/** Every request is sent once, and no reply of the bank is ever written to the phone's disk in plain text. */
export const withCarefulRequests: ConfigPlugin = (config) => {
  const withAndroid = withMainApplication(config, (android) => {
    const start = '  override fun onCreate() {\n    super.onCreate()\n';
    android.modResults.contents = replaceOnce(android.modResults.contents, start, start + ANDROID_CLIENT);
    return android;
  });
  return withAppDelegate(withAndroid, (ios) => {
    const start = '    let delegate = ReactNativeDelegate()\n';
    ios.modResults.contents = replaceOnce(ios.modResults.contents, start, IOS_CACHE + start);
    return ios;
  });
};
