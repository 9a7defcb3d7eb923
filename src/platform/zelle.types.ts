/** What JHA's kit tells of its screen. */
export type JhaZelleStatus = 'success' | 'cancel' | 'error' | 'visible' | 'invisible' | 'lost-focus';

/** What lets a member into JHA's kit. Only the kit knows what it means. */
export interface JhaZelleCredential {
  jweToken: string;
  fiId: string;
  pId: string;
  envId: string;
}

/**
 * The kits of the three companies that run Zelle for institutions. Each takes over the screen, and its promise rejects when
 * it can't, as it does in a build without that kit.
 */
export interface ZelleKits {
  launchJha(credential: JhaZelleCredential): Promise<void>;
  onJhaStatus(listener: (status: JhaZelleStatus) => void): { remove(): void };
  launchFis(url: string): Promise<void>;
  launchFiserv(key: string, institutionId: string, baseUrl: string): Promise<void>;
}
