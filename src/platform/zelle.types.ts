/** Status of the screen that JHA's SDK displays. */
export type JhaZelleStatus = 'success' | 'cancel' | 'error' | 'visible' | 'invisible' | 'lost-focus';

/** Authenticates the member in JHA's SDK. The application passes the values on unchanged. */
export interface JhaZelleCredential {
  jweToken: string;
  fiId: string;
  pId: string;
  envId: string;
}

/**
 * The SDKs of the three companies that provide Zelle to institutions. Each `launch` function opens a full-screen view,
 * or rejects if it can't, for instance in a build without the SDK.
 */
export interface ZelleKits {
  launchJha(credential: JhaZelleCredential): Promise<void>;
  onJhaStatus(listener: (status: JhaZelleStatus) => void): { remove(): void };
  launchFis(url: string): Promise<void>;
  launchFiserv(key: string, institutionId: string, baseUrl: string): Promise<void>;
}
