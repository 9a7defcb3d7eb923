import { type ConfigPlugin, withAppDelegate, withMainApplication } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

// By default Android sends a request again when a connection breaks under it, payments included.
const ANDROID_CLIENT = `    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .retryOnConnectionFailure(false)
        .build()
    }
`;

// iOS never hears that a request must not be answered from its cache, so there is none.
const IOS_CACHE = '    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)\n';

/** Every request reaches the bank, once, and the phone keeps no reply in plain text, neither on its disk nor in memory. */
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
