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
  /** The host's store, which holds the library's slices. Without one the library makes its own. */
  store?: Store;
  preloadedState?: Partial<LibraryState>;
  /** Each key given here replaces the default's value whole. */
  config?: Partial<LibraryConfig>;
}

/** What the library does by itself for as long as it is plugged in. */
const BackgroundActions = memo(function BackgroundActions() {
  useInvalidateRequestCache();
  return null;
});

export const LibraryProvider = memo(function LibraryProvider(props: LibraryProviderProps) {
  const { platform, network, toasts, translations, store, preloadedState, config, children } = props;
  // A new identity of either value would make every reader below start afresh.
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
