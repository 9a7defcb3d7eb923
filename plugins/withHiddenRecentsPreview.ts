import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

// The setting belongs to a window, and Android makes a new one when the member changes the text size, for instance.
const HIDE_FROM_RECENTS = `    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) {
      setRecentsScreenshotEnabled(false)
    } else {
      window.addFlags(android.view.WindowManager.LayoutParams.FLAG_SECURE)
    }
`;

/**
 * Keeps balances out of the picture that Android shows among the open applications. Before Android 13 that also refuses
 * the member's own screenshots. On iOS the application does it when it starts.
 */
export const withHiddenRecentsPreview: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    const start = '    super.onCreate(null)\n';
    android.modResults.contents = replaceOnce(android.modResults.contents, start, start + HIDE_FROM_RECENTS);
    return android;
  });
