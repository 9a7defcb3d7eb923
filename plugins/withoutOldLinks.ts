import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

const DROP_OLD_LINK = `    if (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent = android.content.Intent(this, javaClass)
    }
`;

/**
 * Ignores an old deep link when the app is opened from Android's list of recent apps, which would open the link again.
 */
export const withoutOldLinks: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    const start = '    super.onCreate(null)\n';
    android.modResults.contents = replaceOnce(android.modResults.contents, start, DROP_OLD_LINK + start);
    return android;
  });
