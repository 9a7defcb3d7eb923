/*
 * Combines several request hooks into one loading state and one `load` function. The provider runs
 * the hooks and puts their results into a context, and `useBootstrap` reads them there and merges
 * them. Rendering the provider sends nothing by itself: requests start when a screen calls `load`.
 */
import {
  type ComponentType,
  type Context,
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
} from 'react';
import { useObjectMemo } from '../memo/useObjectMemo';
import { useReferenceTo } from '../memo/useReferenceTo';
import { type FetchHook, requestHooks } from './requestHooks';

type Name = keyof typeof requestHooks;
type Results = readonly ReturnType<FetchHook>[];

interface ResultsProviderProps extends PropsWithChildren {
  names: readonly Name[];
  BootstrapContext: Context<Results>;
}

function BootstrapResultsProvider({ names, BootstrapContext, children }: ResultsProviderProps) {
  // React Compiler doesn't recognise these calls as hooks, and would memoise their results.
  'use no memo';
  // Hooks must run in the same order on each render. This holds because `names` is fixed when the
  // bootstrap is created.
  const results = useObjectMemo<Results>(names.map((name) => requestHooks[name]()));
  return <BootstrapContext value={results}>{children}</BootstrapContext>;
}

function useBootstrapResults(BootstrapContext: Context<Results>) {
  const results = useContext(BootstrapContext);
  const latest = useReferenceTo(results);
  // Stable, because screens call `load` in an effect: a new reference would start the requests again.
  const load = useCallback(() => {
    // Reads the reference at the time of the call, so the stable `load` still uses the `send`
    // functions of the latest results.
    for (const { send } of latest.current) {
      send();
    }
  }, [latest]);
  const isLoading = results.some(({ loading }) => loading);
  // If one of two loading requests has no data yet, this is false and `loading` is true. Once both
  // have data, it is the other way round, so the two are never true together.
  const refreshing = isLoading && results.every(({ hasData }) => hasData);
  const error = results.some(({ error }) => error);
  return useObjectMemo({ loading: isLoading && !refreshing, refreshing, error, load, refresh: load });
}

function withBootstrapResults(names: readonly Name[], BootstrapContext: Context<Results>) {
  return function BootstrapProvider({ children }: PropsWithChildren) {
    return (
      <BootstrapResultsProvider names={names} BootstrapContext={BootstrapContext}>
        {children}
      </BootstrapResultsProvider>
    );
  };
}

function withProvider(Provider: ComponentType<PropsWithChildren>) {
  // The provider has to be above the component, because `useBootstrap` only finds the results of a
  // provider further up. Call this outside of rendering: each call returns a new component type,
  // which React would mount from scratch.
  return <Props extends object>(Component: ComponentType<Props>) =>
    function WithBootstrap(props: Props) {
      return (
        <Provider>
          <Component {...props} />
        </Provider>
      );
    };
}

/** Combines the requests that a group of screens needs. They are sent when a screen calls `load`. */
export function createBootstrap(...names: [Name, ...Name[]]) {
  // Each bootstrap has its own context, so nested ones don't hide each other's results.
  const BootstrapContext = createContext<Results>([]);
  const Provider = withBootstrapResults(names, BootstrapContext);
  return {
    Provider,
    useBootstrap: () => useBootstrapResults(BootstrapContext),
    WrapComponent: withProvider(Provider),
  };
}
