import type { ZelleKits } from './zelle.types';

async function refuse(): Promise<never> {
  throw new Error('Zelle runs on phones only.');
}

/** A browser has none of them. */
export const zelleKits: ZelleKits = {
  launchJha: refuse,
  onJhaStatus: () => ({ remove() {} }),
  launchFis: refuse,
  launchFiserv: refuse,
};
