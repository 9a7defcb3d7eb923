import { createContext } from 'react';

interface EstablishSudoOptions {
  /** Ask the server first whether the member has confirmed who they are. */
  refreshStatusFirst?: boolean;
}

/** Some writes are only taken from a member who has just confirmed who they are. */
interface Sudo {
  /** Resolves once the member has confirmed it, and rejects when they would not. */
  establishSudo(options?: EstablishSudoOptions): Promise<void>;
}

/** Where nobody asks the member, the server alone decides. */
export const SudoContext = createContext<Sudo>({ establishSudo: async () => {} });
