import { createBootstrap } from '../../bootstraps/createBootstrap';

/** `bootstrap.Provider` wraps the whole application, so that drawers can use the data that a screen has loaded. */
export const bootstrap = createBootstrap('recipients', 'achCompanies', 'institution');
