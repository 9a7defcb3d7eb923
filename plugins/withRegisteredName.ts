/*
 * Edits the generated AppDelegate and MainActivity so that both refer to the same component name.
 * The searched texts must match the generated code exactly, including indentation and line breaks.
 */
import { type ConfigPlugin, withAppDelegate, withMainActivity } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

/** Replaces the component name "main" in the generated projects with the name that the app registers. */
export const withRegisteredName: ConfigPlugin<{ name: string }> = (config, { name }) => {
  const withIos = withAppDelegate(config, (ios) => {
    const window = '  var window: UIWindow?\n';
    // The name goes into Swift and Kotlin string literals unescaped, so it can't contain quotes or
    // backslashes.
    const property = `  let reactNativeFactoryModuleName = "${name}"\n`;
    ios.modResults.contents = replaceOnce(ios.modResults.contents, window, window + property);
    return ios;
  });
  return withMainActivity(withIos, (android) => {
    const getter = 'override fun getMainComponentName(): String = ';
    android.modResults.contents = replaceOnce(android.modResults.contents, `${getter}"main"`, `${getter}"${name}"`);
    return android;
  });
};
