import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';
import { GENERATED_TENANT_FILE } from '../tenants/readTenant.ts';

/** Makes builds for another tenant fail, because this project has no certificate pins for that tenant's server. */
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
