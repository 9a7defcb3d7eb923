import { createContext, memo, type PropsWithChildren, useContext, useEffect, useMemo, useState } from 'react';
import { useNavigationFocus } from '@/hooks/useNavigationFocus';

interface PageLoaderState {
  globalLoading: boolean;
  setGlobalLoading(isLoading: boolean): void;
}

export const PageLoaderContext = createContext<PageLoaderState>({ globalLoading: false, setGlobalLoading: () => {} });

export function usePageLoaderContext(): PageLoaderState {
  return useContext(PageLoaderContext);
}

/** Keeps whether the whole application waits. There is one flag for everybody: the latest call decides. */
export const PageLoaderProvider = memo(function PageLoaderProvider({ children }: PropsWithChildren) {
  const [globalLoading, setGlobalLoading] = useState(false);
  const state = useMemo(() => ({ globalLoading, setGlobalLoading }), [globalLoading]);
  return <PageLoaderContext value={state}>{children}</PageLoaderContext>;
});

/**
 * Covers the application with the page loader while the flag is set, for as long as the caller stands. A screen that opens
 * meanwhile stays free: it may be the prompt with which the bank wants to know first who it is.
 */
export function usePageLoader(isLoading: boolean): void {
  const { setGlobalLoading } = usePageLoaderContext();

  useEffect(() => setGlobalLoading(isLoading), [setGlobalLoading, isLoading]);

  useEffect(() => () => setGlobalLoading(false), [setGlobalLoading]);

  useNavigationFocus({
    onFocus: () => isLoading && setGlobalLoading(true),
    onBlur: () => isLoading && setGlobalLoading(false),
  });
}
