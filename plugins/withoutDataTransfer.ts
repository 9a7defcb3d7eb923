import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';

// All domains are listed, because "root" doesn't include the files of the other domains.
const DOMAINS = ['root', 'file', 'database', 'sharedpref', 'external'];
const EXCLUSIONS = DOMAINS.map((domain) => `<exclude domain="${domain}" path="." />`).join('');

const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>${EXCLUSIONS}</cloud-backup>
  <device-transfer>${EXCLUSIONS}</device-transfer>
</data-extraction-rules>
`;

/**
 * Excludes all data from Android backups and transfers to a new phone. The keychain's hardware key isn't transferred,
 * and the app can't start without it.
 */
export const withoutDataTransfer: ConfigPlugin = (config) => {
  const withManifest = withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    Object.assign(application.$, { 'android:dataExtractionRules': '@xml/data_extraction_rules' });
    return android;
  });
  return withDangerousMod(withManifest, [
    'android',
    (android) => {
      const folder = join(android.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'data_extraction_rules.xml'), RULES);
      return android;
    },
  ]);
};
