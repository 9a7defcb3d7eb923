import { type ConfigPlugin, withAppDelegate, withMainActivity } from 'expo/config-plugins';

/** A template that has changed would otherwise give an application that starts and draws nothing. */
function replaceOnce(source: string, found: string, replacement: string): string {
  if (source.split(found).length !== 2) {
    throw new Error(`The generated project was expected to contain this once: ${found}`);
  }
  return source.replace(found, replacement);
}

/** The generated projects start the component "main". Ours is registered under another name. */
export const withRegisteredName: ConfigPlugin<{ name: string }> = (config, { name }) => {
  const withIos = withAppDelegate(config, (ios) => {
    const property = `  let reactNativeFactoryModuleName = "${name}"\n`;
    const anchor = '  var window: UIWindow?\n';
    ios.modResults.contents = replaceOnce(ios.modResults.contents, anchor, anchor + property);
    return ios;
  });
  return withMainActivity(withIos, (android) => {
    const line = 'override fun getMainComponentName(): String = ';
    android.modResults.contents = replaceOnce(android.modResults.contents, `${line}"main"`, `${line}"${name}"`);
    return android;
  });
};
