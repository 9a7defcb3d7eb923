import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

// The setting must be repeated for each new window, which Android creates when, for example, the font size changes.
const HIDE_FROM_RECENTS = `    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) {
      setRecentsScreenshotEnabled(false)
    } else {
      window.addFlags(android.view.WindowManager.LayoutParams.FLAG_SECURE)
    }
`;

/**
 * Hides the app's content in Android's list of recent apps. Before Android 13, this also blocks screenshots. On iOS,
 * the app hides its preview at startup.
 */
export const withHiddenRecentsPreview: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    const start = '    super.onCreate(null)\n';
    android.modResults.contents = replaceOnce(android.modResults.contents, start, start + HIDE_FROM_RECENTS);
    return android;
  });
