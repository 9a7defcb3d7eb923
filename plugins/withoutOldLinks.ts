import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

const DROP_OLD_LINK = `    if (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent = android.content.Intent(this, javaClass)
    }
`;

/** Whoever opens the application from Android's list of recent ones would otherwise be led by the link of days ago again. */
export const withoutOldLinks: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    const start = '    super.onCreate(null)\n';
    android.modResults.contents = replaceOnce(android.modResults.contents, start, DROP_OLD_LINK + start);
    return android;
  });
