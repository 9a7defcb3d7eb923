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
  // The compiler doesn't see that these are hooks, and would call them once only.
  'use no memo';
  const results = useObjectMemo<Results>(names.map((name) => requestHooks[name]()));
  return <BootstrapContext value={results}>{children}</BootstrapContext>;
}

function useBootstrapResults(BootstrapContext: Context<Results>) {
  const results = useContext(BootstrapContext);
  const latest = useReferenceTo(results);
  // Screens load when they mount, so this must stay the same while the loading goes on.
  const load = useCallback(() => {
    for (const { send } of latest.current) {
      send();
    }
  }, [latest]);
  const isLoading = results.some(({ loading }) => loading);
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
  return <Props extends object>(Component: ComponentType<Props>) =>
    function WithBootstrap(props: Props) {
      return (
        <Provider>
          <Component {...props} />
        </Provider>
      );
    };
}

/** Bundles what the screens of a flow need loaded. Nothing is loaded until one of them calls `load`. */
export function createBootstrap(...names: [Name, ...Name[]]) {
  const BootstrapContext = createContext<Results>([]);
  const Provider = withBootstrapResults(names, BootstrapContext);
  return {
    Provider,
    useBootstrap: () => useBootstrapResults(BootstrapContext),
    /** Gives the component with the provider around it. */
    WrapComponent: withProvider(Provider),
  };
}
