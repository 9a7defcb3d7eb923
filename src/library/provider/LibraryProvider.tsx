import type { Store } from '@reduxjs/toolkit';
import { memo, type PropsWithChildren, useMemo } from 'react';
import { Provider as StoreProvider } from 'react-redux';
import { type LibraryState, setupStore } from '../entities/store';
import { FormsProvider } from '../forms/FormsProvider';
import { useInvalidateRequestCache } from '../requests/requestCache';
import { DEFAULT_CONFIG, type LibraryConfig } from './config';
import {
  ConfigContext,
  type LibraryValues,
  NetworkContext,
  PlatformContext,
  ToastsContext,
  TranslationsContext,
} from './useLibrary';

interface LibraryProviderProps extends PropsWithChildren, Omit<LibraryValues, 'config'> {
  /** Store of the host application, with the library's slices. If undefined, the library creates a store. */
  store?: Store;
  preloadedState?: Partial<LibraryState>;
  /** Each key replaces its complete default value. Nested objects aren't merged. */
  config?: Partial<LibraryConfig>;
}

const BackgroundActions = memo(function BackgroundActions() {
  useInvalidateRequestCache();
  return null;
});

export const LibraryProvider = memo(function LibraryProvider(props: LibraryProviderProps) {
  const { platform, network, toasts, translations, store, preloadedState, config, children } = props;
  // A new `mergedConfig` would re-render all consumers, and a new store would lose the state.
  const mergedConfig = useMemo(() => ({ ...DEFAULT_CONFIG, ...config }), [config]);
  const chosenStore = useMemo(() => store ?? setupStore(preloadedState), [store, preloadedState]);
  return (
    <ConfigContext value={mergedConfig}>
      <PlatformContext value={platform}>
        <NetworkContext value={network}>
          <ToastsContext value={toasts}>
            <StoreProvider store={chosenStore}>
              <TranslationsContext value={translations}>
                <BackgroundActions />
                <FormsProvider>{children}</FormsProvider>
              </TranslationsContext>
            </StoreProvider>
          </ToastsContext>
        </NetworkContext>
      </PlatformContext>
    </ConfigContext>
  );
});
