import { createBootstrap } from '../../bootstraps/createBootstrap';

/** Its provider stands around the whole application, so that a drawer knows what the screen behind it has asked for. */
export const bootstrap = createBootstrap('recipients', 'achCompanies', 'institution');
