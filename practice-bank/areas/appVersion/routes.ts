import type { Area } from '../../server/area.ts';

/** Reports every build as current. A real bank can return "deprecated" or "force_upgrade" for old builds. */
export const appVersion: Area = (api) => {
  api.get('/app_version/:build/', { config: { access: 'anyone' } }, async () => ({
    app_version: { status: 'current' },
  }));
};
