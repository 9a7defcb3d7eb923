/*
 * Creates the bootstraps for screens that need just one request.
 */
import { createBootstrap } from './createBootstrap';

export const accountsBootstrap = createBootstrap('accounts');
export const institutionBootstrap = createBootstrap('institution');
