import { type ConfigPlugin, withAppDelegate, withMainApplication } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

// After a connection error, Android sends a request again, even a payment, unless its body can only be read once.
// Requests without a body may be repeated, because idle connections are often closed.
// Image requests follow redirects. For another host, Android removes the "Authorization" header, but not "Signature",
// which contains the access token as well.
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

// React Native doesn't pass the cache mode of a request to iOS, so the cache is disabled for the whole app.
const IOS_CACHE = '    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)\n';

/** Prevents duplicate payments and protects the access token on Android, and stores no unencrypted responses on iOS. */
export const withSecureHttpClient: ConfigPlugin = (config) => {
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
