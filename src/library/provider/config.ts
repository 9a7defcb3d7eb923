export interface LibraryConfig {
  network: {
    /** How long an identical GET shares an earlier reply; not at all when absent. */
    cache: { ttlMilliseconds?: number };
  };
}

export const DEFAULT_CONFIG: LibraryConfig = { network: { cache: { ttlMilliseconds: 5000 } } };
