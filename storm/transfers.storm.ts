/*
 * Runs the storm with the shared `transfers` flow, without changing it.
 */
import { transfers } from './flows';
import { storm } from './storm';

storm('transfers', transfers);
