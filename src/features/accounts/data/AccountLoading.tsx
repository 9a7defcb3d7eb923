import { createContext, type PropsWithChildren, useCallback, useContext, useState } from 'react';

const IDLE = {
  fetchSettledTransactions: false,
  fetchMoreTransactions: false,
  // The last attempt failed.
  transactionsFailed: false,
  otherItemsFailed: false,
};

type Flags = typeof IDLE;

const FlagsContext = createContext(IDLE);
const SetLoadingContext = createContext<(changes: Partial<Flags>) => void>(() => {});

/** Where the account screen's requests tell that they run, and that they couldn't be answered. Who only tells isn't drawn again. */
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
  /** True while any of these holds. */
  useLoadingState: (names: readonly (keyof Flags)[]) => {
    const flags = useContext(FlagsContext);
    return names.some((name) => flags[name]);
  },
};
