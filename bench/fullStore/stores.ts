/*
 * Puts two Redux stores behind one interface, so that the same actions can be timed on both: the
 * one the application sets up, and a minimal one. Each is opened on an in-memory device, from
 * which it can be opened again later. Changes go in through the tap and receive methods, and write
 * flushes them to the device. The device keeps counting across all stores opened on it.
 */
import { configureStore, createSlice, type PayloadAction, type Store } from '@reduxjs/toolkit';
import { type AccountRecord, accountsActions } from '@/library';
import { setupStore } from '@/store/setupStore';
import { actions as appRatingActions } from '@/store/slices/appRating';
import { actions as messagingActions } from '@/store/slices/messaging';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { actions as transactionsActions } from '@/store/slices/transactions';
import type { createMessages } from './replies';

/** State that the list renders. */
export interface DrawnState {
  /**
   * Both stores must keep transactions under this path, because the list reads only here.
   */
  transactions: { byId: Record<string, { id: string; description?: string }> };
}

/** A store, and the changes whose duration is measured. */
export interface MeasuredStore {
  store: Store<DrawnState>;
  tap(): void;
  receiveAccounts(accounts: AccountRecord[]): void;
  receiveTransactions(transactions: TransactionRecord[]): void;
  receiveMessages(threadId: string, messages: ReturnType<typeof createMessages>): void;
  /** Writes all changes to the device. The app does this a moment after a change. */
  write(): void;
}

export type Device = ReturnType<typeof createDevice>;

/** In-memory storage that counts the written bytes. */
export function createDevice() {
  const entries = new Map<string, string>();
  let writtenBytes = 0;
  return {
    get: (name: string) => entries.get(name),
    set(name: string, text: string) {
      entries.set(name, text);
      // Counts UTF-16 units, which equals bytes as long as the text is ASCII. The total only
      // grows, so callers take differences.
      writtenBytes += text.length;
    },
    remove(name: string) {
      entries.delete(name);
    },
    countWritten: () => writtenBytes,
    countKept: () => [...entries.values()].join('').length,
  };
}

export function createApplicationStore(device: Device): MeasuredStore {
  const { store, persistor } = setupStore(device);
  return {
    store,
    tap: () => store.dispatch(appRatingActions.incrementEventAppRating()),
    receiveAccounts: (accounts) => store.dispatch(accountsActions.receive({ accounts })),
    receiveTransactions: (transactions) => store.dispatch(transactionsActions.receive({ transactions })),
    receiveMessages: (threadId, messages) =>
      store.dispatch(messagingActions.upsertManyMessages({ threadId, messages, overwrite: false })),
    write: persistor.flush,
  };
}

type Kind = 'accounts' | 'transactions' | 'messages';
type Records = Record<string, { id: string }>;

const plainSlice = createSlice({
  name: 'plain',
  initialState: { taps: 0, accounts: {} as Records, transactions: { byId: {} as Records }, messages: {} as Records },
  reducers: {
    tap(state) {
      state.taps += 1;
    },
    receive(state, { payload }: PayloadAction<{ kind: Kind; records: { id: string }[] }>) {
      // Transactions lie one level deeper than the other kinds, to match what the list selects.
      const kept = payload.kind === 'transactions' ? state.transactions.byId : state[payload.kind];
      for (const record of payload.records) {
        // No comparison with the existing record takes place. An equal record is still a new
        // object, so a row that selects it renders again.
        kept[record.id] = record;
      }
    },
  },
});

/** Creates a minimal store, in which responses replace the existing records and each change writes the whole state. */
export function createPlainStore(device: Device): MeasuredStore {
  const { actions, reducer } = plainSlice;
  // An empty device yields the text null, which parses to null and becomes undefined, so that the
  // slice starts from its initial state.
  const store = configureStore({ reducer, preloadedState: JSON.parse(device.get('root') ?? 'null') ?? undefined });
  const receive = (kind: Kind, records: { id: string }[]) => store.dispatch(actions.receive({ kind, records }));
  return {
    store,
    tap: () => store.dispatch(actions.tap()),
    receiveAccounts: (accounts) => receive('accounts', accounts),
    receiveTransactions: (transactions) => receive('transactions', transactions),
    receiveMessages: (_threadId, messages) => receive('messages', messages),
    write: () => device.set('root', JSON.stringify(store.getState())),
  };
}
