import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';
import { GENERATED_TENANT_FILE } from '../tenants/readTenant.ts';

/** Lets a build refuse the project of another institution, under whose pins it would connect to any server. */
export const withRecordedTenant: ConfigPlugin<{ tenant: string }> = (config, { tenant }) =>
  (['ios', 'android'] as const).reduce(
    (changed, system) =>
      withDangerousMod(changed, [
        system,
        (native) => {
          writeFileSync(join(native.modRequest.platformProjectRoot, GENERATED_TENANT_FILE), tenant);
          return native;
        },
      ]),
    config,
  );
