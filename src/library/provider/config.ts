export interface LibraryConfig {
  network: {
    /** How long the response to a GET request is cached. No caching if undefined. */
    cache: { ttlMilliseconds?: number };
  };
}

export const DEFAULT_CONFIG: LibraryConfig = { network: { cache: { ttlMilliseconds: 5000 } } };
