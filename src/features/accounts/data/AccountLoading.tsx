import { createContext, type PropsWithChildren, useCallback, useContext, useState } from 'react';

const IDLE = {
  fetchSettledTransactions: false,
  fetchMoreTransactions: false,
  // True from a failed request until the next successful one.
  transactionsFailed: false,
  otherItemsFailed: false,
};

type Flags = typeof IDLE;

const FlagsContext = createContext(IDLE);
const SetLoadingContext = createContext<(changes: Partial<Flags>) => void>(() => {});

/** Holds the loading and error flags of the account screen. Components that only set flags never re-render. */
function Provider({ children }: PropsWithChildren) {
  const [flags, setFlags] = useState(IDLE);
  const setLoading = useCallback((changes: Partial<Flags>) => setFlags((current) => ({ ...current, ...changes })), []);
  return (
    <SetLoadingContext value={setLoading}>
      <FlagsContext value={flags}>{children}</FlagsContext>
    </SetLoadingContext>
  );
}

export const AccountLoading = {
  Provider,
  useSetLoading: () => useContext(SetLoadingContext),
  useLoadingState: (names: readonly (keyof Flags)[]) => {
    const flags = useContext(FlagsContext);
    return names.some((name) => flags[name]);
  },
};
