import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withMainApplication } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

// The app may be suspended or closed after a minute, so a system alarm clears the clipboard. Text that was copied in
// the meantime is lost, because Android doesn't let apps in the background read the clipboard.
const FORGETTER = `
class CopyForgetter : android.content.BroadcastReceiver() {
  override fun onReceive(context: android.content.Context, intent: android.content.Intent) {
    val clipboard = context.getSystemService(android.content.ClipboardManager::class.java)
    if (android.os.Build.VERSION.SDK_INT >= android.os.Build.VERSION_CODES.P) {
      clipboard.clearPrimaryClip()
    } else {
      clipboard.setPrimaryClip(android.content.ClipData.newPlainText(null, ""))
    }
  }

  companion object {
    fun follow(context: android.content.Context) {
      val clipboard = context.getSystemService(android.content.ClipboardManager::class.java)
      val alarms = context.getSystemService(android.app.AlarmManager::class.java)
      val call = android.content.Intent(context, CopyForgetter::class.java)
      val forget = android.app.PendingIntent.getBroadcast(context, 0, call, android.app.PendingIntent.FLAG_IMMUTABLE)
      clipboard.addPrimaryClipChangedListener {
        alarms.cancel(forget)
        val marks = clipboard.primaryClipDescription?.extras
        if (marks != null && marks.getBoolean("android.content.extra.IS_SENSITIVE")) {
          val inAMinute = android.os.SystemClock.elapsedRealtime() + 60_000
          alarms.set(android.app.AlarmManager.ELAPSED_REALTIME, inAMinute, forget)
        }
      }
    }
  }
}
`;

/** Clears the Android clipboard a minute after sensitive text was copied. For iOS, see src/platform/clipboard.ts. */
export const withClipboardExpiry: ConfigPlugin = (config) => {
  const withForgetter = withMainApplication(config, (android) => {
    const start = '  override fun onCreate() {\n    super.onCreate()\n';
    const source = replaceOnce(android.modResults.contents, start, `${start}    CopyForgetter.follow(this)\n`);
    android.modResults.contents = source + FORGETTER;
    return android;
  });
  return withAndroidManifest(withForgetter, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    const receiver = { $: { 'android:name': '.CopyForgetter', 'android:exported': 'false' as const } };
    application.receiver = [...(application.receiver ?? []), receiver];
    return android;
  });
};
