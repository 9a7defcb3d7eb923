/**
 * Names the platforms and provides an implementation that reports native.
 */
export const PLATFORM = { web: 'web', native: 'native', unknown: 'unknown' } as const;

export interface LibraryPlatform {
  get(): keyof typeof PLATFORM;
}

export const nativePlatform: LibraryPlatform = { get: () => PLATFORM.native };
