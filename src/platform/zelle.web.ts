/*
 * Rejects each launch of Zelle in browsers, while subscribing to the status stays harmless and
 * silent.
 */
import type { ZelleKits } from './zelle.types';

async function rejectUnavailable(): Promise<never> {
  throw new Error('Zelle runs on phones only.');
}

export const zelleKits: ZelleKits = {
  launchJha: rejectUnavailable,
  onJhaStatus: () => ({ remove() {} }),
  launchFis: rejectUnavailable,
  launchFiserv: rejectUnavailable,
};
