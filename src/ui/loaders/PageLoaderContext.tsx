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

/** Stores whether the page loader is visible. All callers share one flag, so the latest call wins. */
export const PageLoaderProvider = memo(function PageLoaderProvider({ children }: PropsWithChildren) {
  const [globalLoading, setGlobalLoading] = useState(false);
  const state = useMemo(() => ({ globalLoading, setGlobalLoading }), [globalLoading]);
  return <PageLoaderContext value={state}>{children}</PageLoaderContext>;
});

/**
 * Displays the page loader while `isLoading` is true and the caller's screen is focused. It is hidden while another
 * screen is open, because the request may be waiting for re-authentication on that screen.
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
