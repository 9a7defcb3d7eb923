/*
 * Declares a React context for each service or setting of the host application, and a hook that
 * reads one by its name. `LibraryProvider` supplies the values, and `useLibrary` finds the context
 * in `CONTEXTS`, so the return type follows from the name. The contexts default to undefined,
 * which is how the hook notices that no provider is above the calling component.
 */
import { type Context, createContext, useContext } from 'react';
import type { Network } from '../requests/network';
import type { LibraryConfig } from './config';
import type { LibraryPlatform } from './platform';

interface LibraryToasts {
  throwToast(toast: { kind: 'success' | 'error' | 'info'; message: string; uniqueId?: string }): unknown;
  /** `toast` is the return value of `throwToast`. */
  closeToast(toast: unknown): unknown;
  clearAllToasts(): unknown;
}

export interface LibraryTranslations {
  /** Returns the translation with the arguments inserted, or the unchanged fallback. */
  getString(id: string, args?: Record<string, string | number> | null, fallback?: string): string;
}

/** Services and settings provided by the host application. */
export interface LibraryValues {
  platform: LibraryPlatform;
  network: Network;
  toasts: LibraryToasts;
  config: LibraryConfig;
  translations: LibraryTranslations;
}

export const PlatformContext = createContext<LibraryPlatform | undefined>(undefined);
export const NetworkContext = createContext<Network | undefined>(undefined);
export const ToastsContext = createContext<LibraryToasts | undefined>(undefined);
export const ConfigContext = createContext<LibraryConfig | undefined>(undefined);
export const TranslationsContext = createContext<LibraryTranslations | undefined>(undefined);

/**
 * The mapped type requires a context of the matching type for each key of `LibraryValues`, so
 * adding a key there without a context here is a type error.
 */
const CONTEXTS: { [Name in keyof LibraryValues]: Context<LibraryValues[Name] | undefined> } = {
  platform: PlatformContext,
  network: NetworkContext,
  toasts: ToastsContext,
  config: ConfigContext,
  translations: TranslationsContext,
};

export function useLibrary<Name extends keyof LibraryValues>(name: Name): LibraryValues[Name] {
  const value = useContext<LibraryValues[Name] | undefined>(CONTEXTS[name]);
  if (!value) {
    throw new Error(`useLibrary("${name}") was called outside LibraryProvider.`);
  }
  return value;
}
