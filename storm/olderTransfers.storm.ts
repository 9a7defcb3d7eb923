/*
 * Runs the shared `olderTransfers` flow as it is, without overrides.
 */
import { olderTransfers } from './flows';
import { storm } from './storm';

storm('older transfers', olderTransfers);
