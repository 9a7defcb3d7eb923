import { type ConfigPlugin, withAppDelegate, withMainApplication } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

// When a connection breaks under a request, Android sends it again, payments included, unless its body can be read only
// once. Reads may go out again: the connection has often been closed while nobody used it.
// Pictures follow redirects, and to another host Android sends no authorisation, but the signature, which names the token too.
const ANDROID_CLIENT = `    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .addInterceptor { chain ->
          val request = chain.request()
          val sentOnce = request.body?.let { body ->
            object : okhttp3.RequestBody() {
              override fun contentType() = body.contentType()
              override fun contentLength() = body.contentLength()
              override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
              override fun isOneShot() = true
            }
          }
          chain.proceed(request.newBuilder().method(request.method, sentOnce).build())
        }
        .addNetworkInterceptor { chain ->
          val request = chain.request()
          val isAuthorised = request.header("Authorization") != null
          chain.proceed(if (isAuthorised) request else request.newBuilder().removeHeader("Signature").build())
        }
        .build()
    }
`;

// iOS never hears that a request must not be answered from its cache, so there is none.
const IOS_CACHE = '    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)\n';

/**
 * What changes something reaches the bank once, nobody else is sent the member's token, and the phone keeps no reply in plain
 * text, neither on its disk nor in memory.
 */
export const withoutHttpCache: ConfigPlugin = (config) => {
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
