type Listener = (event: object) => void;

/**
 * Mocks the native wallet module, which isn't publicly available. It requests the bank's data for each card that the
 * member adds. Returns the list of added cards.
 */
export function installWallet(): unknown[][] {
  const listeners = new Map<string, Set<Listener>>();
  const cards: unknown[][] = [];
  let card: unknown[] | undefined;
  const RtnWallet = {
    hasPermission: async () => true,
    initializeAddCard(...given: unknown[]) {
      card = given;
      const question = { nonce: 'nonce-1', nonceSignature: 'signature-1', certificate: 'certificate-1' };
      for (const listener of listeners.get('onInitializeCard') ?? []) {
        listener(question);
      }
    },
    finalizeAddCard(...answer: string[]) {
      if (card && answer.every(Boolean)) {
        cards.push([...card, ...answer]);
      }
      card = undefined;
    },
    addListener(name: string, listener: Listener) {
      const known = listeners.get(name) ?? new Set();
      listeners.set(name, known.add(listener));
      return { remove: () => known.delete(listener) };
    },
  };
  const { expo } = globalThis as unknown as { expo: { modules: Record<string, unknown> } };
  expo.modules.RtnWallet = RtnWallet;
  return cards;
}
