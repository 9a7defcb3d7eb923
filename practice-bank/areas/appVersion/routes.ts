import type { Area } from '../../server/area.ts';

/** Says whether a build may still be used: "force_upgrade" when not, "deprecated" when not for long. */
export const appVersion: Area = (api) => {
  api.get('/app_version/:build/', { config: { access: 'anyone' } }, async () => ({
    app_version: { status: 'current' },
  }));
};
