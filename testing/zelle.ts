/** Mocks the native Zelle modules, which are only available to institutions. Returns the credentials of each launch. */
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
