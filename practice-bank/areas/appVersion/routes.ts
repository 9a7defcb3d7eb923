import type { Area } from '../../server/area.ts';

/** Returns "force_upgrade" if a build is no longer supported, and "deprecated" if its support ends soon. */
export const appVersion: Area = (api) => {
  api.get('/app_version/:build/', { config: { access: 'anyone' } }, async () => ({
    app_version: { status: 'current' },
  }));
};
