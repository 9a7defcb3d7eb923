import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

const LIGHT = `    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_NO
    )
`;

/**
 * Android's own dialogs and menus would follow the phone into the dark, where the application doesn't go. iPhones are told by
 * `userInterfaceStyle`.
 */
export const withLightAppearance: ConfigPlugin = (config) =>
  withMainApplication(config, (android) => {
    const start = '  override fun onCreate() {\n    super.onCreate()\n';
    android.modResults.contents = replaceOnce(android.modResults.contents, start, start + LIGHT);
    return android;
  });
