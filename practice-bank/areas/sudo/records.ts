const LIFETIME_MS = 5 * 60 * 1000;

/** Stores until when each session is re-authenticated, by access token. */
export function createSudo() {
  const confirmedUntil = new Map<string, number>();
  return {
    confirm(accessToken: string): void {
      confirmedUntil.set(accessToken, Date.now() + LIFETIME_MS);
    },
    isConfirmed: (accessToken: string) => (confirmedUntil.get(accessToken) ?? 0) > Date.now(),
  };
}
