/** Gives the phone the kits of the companies that run Zelle, which give them to institutions alone. Lists what opened them. */
export function installZelle(): unknown[][] {
  const launches: unknown[][] = [];
  const createLaunch =
    (name: string) =>
    async (...credential: unknown[]) => {
      if (!credential.every((piece) => typeof piece === 'string' && piece)) {
        throw Object.assign(new Error('The credential is incomplete.'), { code: 'bad-credential' });
      }
      launches.push([name, ...credential]);
    };
  const { expo } = globalThis as unknown as { expo: { modules: Record<string, unknown> } };
  Object.assign(expo.modules, {
    JHAZelleManager: { launch: createLaunch('jha'), addListener: () => ({ remove() {} }) },
    FISZelleManager: { launchZelle: createLaunch('fis') },
    FiservZelleManager: { launchZelle: createLaunch('fiserv') },
  });
  return launches;
}
