import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

const LIGHT = `    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_NO
    )
`;

/**
 * Keeps Android's dialogs and menus light, because the app has no dark mode. On iOS, `userInterfaceStyle` does this.
 */
export const withLightAppearance: ConfigPlugin = (config) =>
  withMainApplication(config, (android) => {
    const start = '  override fun onCreate() {\n    super.onCreate()\n';
    android.modResults.contents = replaceOnce(android.modResults.contents, start, start + LIGHT);
    return android;
  });
