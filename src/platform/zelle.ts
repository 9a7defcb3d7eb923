/*
 * Launches the Zelle SDKs through native modules that are looked up by name at each call. A
 * missing module makes the launch functions reject, but `onJhaStatus` only returns an empty
 * subscription, so callers can subscribe in any build.
 */
import { findNativeModule } from './partnerKit';
import type { JhaZelleStatus, ZelleKits } from './zelle.types';

// Native modules of the Zelle SDKs. The companies only provide them to institutions, so a build can lack them.

interface JhaZelleManager {
  launch(fiId: string, jweToken: string, pId: string, envId: string): Promise<unknown>;
  addListener(name: 'StatusChange', listener: (event: { status: JhaZelleStatus }) => void): { remove(): void };
}

interface ZelleManager {
  launchZelle(...credential: string[]): Promise<unknown>;
}

/**
 * Throws if the module is missing. The launch functions are `async`, so their callers get a
 * rejected promise.
 */
function getNativeModule<Kit>(name: string): Kit {
  const kit = findNativeModule<Kit>(name);
  if (!kit) {
    throw new Error(`This build has no ${name}.`);
  }
  return kit;
}

export const zelleKits: ZelleKits = {
  async launchJha({ fiId, jweToken, pId, envId }) {
    // The order of these four strings matters, because the compiler can't detect swapped ones.
    await getNativeModule<JhaZelleManager>('JHAZelleManager').launch(fiId, jweToken, pId, envId);
  },
  onJhaStatus(listener) {
    const kit = findNativeModule<JhaZelleManager>('JHAZelleManager');
    return kit?.addListener('StatusChange', ({ status }) => listener(status)) ?? { remove() {} };
  },
  async launchFis(url) {
    await getNativeModule<ZelleManager>('FISZelleManager').launchZelle(url);
  },
  async launchFiserv(key, institutionId, baseUrl) {
    await getNativeModule<ZelleManager>('FiservZelleManager').launchZelle(key, institutionId, baseUrl);
  },
};
