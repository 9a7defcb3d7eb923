/*
 * Reads, completes and stores the recurring payments of cards, with one entry per card. The
 * readers are nested: a card reads its months, and a month reads its transactions. They run in
 * `prepare`, so the reducers receive months that already have a total and, where possible, are in
 * order. Both setters store through `storeInCollection`, which keeps the references of unchanged
 * parts.
 */
import { createEntityAdapter, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader } from '../../requests/createRecordReader';
import type { Dollars } from '../../utils/money';
import { storeInCollection } from '../recordsById';

export interface RecurringTransaction {
  id: string;
  merchant_name: string;
  transaction_date: string;
  transaction_description?: string;
  amount?: Dollars;
}

export interface SubscriptionMonth {
  /** Format: "2024-06". */
  month: string;
  total: Dollars;
  transaction_count?: number;
  /** Earliest first. */
  transactions: RecurringTransaction[];
}

/** Recurring payments of a card by month, latest month last. */
export interface CardSubscriptions {
  card_id: string;
  data: SubscriptionMonth[];
}

const readTransaction = createRecordReader<RecurringTransaction>({
  id: 'id',
  merchant_name: 'label',
  transaction_date: 'label',
  'transaction_description?': 'text',
  'amount?': 'amount',
});

/**
 * `total` is optional here, unlike in `SubscriptionMonth`, so that a month without it can be read
 * and then completed by `readMonth`.
 */
const readMembers = createRecordReader<Omit<SubscriptionMonth, 'total'> & { total?: Dollars }>({
  month: 'text',
  'total?': 'amount',
  'transaction_count?': 'number',
  transactions: [readTransaction],
});

/** Calculates the total if the server doesn't send it. */
function readMonth(value: unknown): SubscriptionMonth {
  const month = readMembers(value);
  // A total of 0 from the server is kept. Without a total, amounts of 10, none and 5.5 add up to
  // 15.5, because a missing amount counts as 0.
  return { ...month, total: month.total ?? month.transactions.reduce((sum, { amount = 0 }) => sum + amount, 0) };
}

const readCardMembers = createRecordReader<CardSubscriptions>({ card_id: 'id', data: [readMonth] });

const SORTABLE_MONTH = /^\d{4}-\d{2}$/;

/** Sorts the months, because some banks list the newest one first. */
function readCard(value: unknown): CardSubscriptions {
  const card = readCardMembers(value);
  // With four-digit years and two-digit months, text order equals time order: "2023-12" comes
  // before "2024-01". A single month in another format, such as "June 2024", leaves the whole card
  // in the order received.
  const isSortable = card.data.every(({ month }) => SORTABLE_MONTH.test(month));
  return isSortable
    ? { ...card, data: [...card.data].sort((one, other) => one.month.localeCompare(other.month)) }
    : card;
}

const readCards = createRecordReader<{ cards: CardSubscriptions[] }>({ cards: [readCard] });

export const subscriptionsAdapter = createEntityAdapter({ selectId: ({ card_id }: CardSubscriptions) => card_id });

const slice = createSlice({
  name: 'subscriptions',
  initialState: subscriptionsAdapter.getInitialState(),
  reducers: {
    setMany: {
      // The reader expects a record, so the list is wrapped in one and taken out again.
      prepare: (cards: CardSubscriptions[]) => ({ payload: readCards({ cards }).cards }),
      reducer(state, { payload }: PayloadAction<CardSubscriptions[]>) {
        // Cards that aren't in the payload stay in the store.
        storeInCollection(subscriptionsAdapter, state, payload);
      },
    },
    setOne: {
      prepare: (card: CardSubscriptions) => ({ payload: readCard(card) }),
      reducer(state, { payload }: PayloadAction<CardSubscriptions>) {
        storeInCollection(subscriptionsAdapter, state, [payload]);
      },
    },
    // Removes the payments of one card. Nothing changes if none are stored.
    flush(state, { payload: cardId }: PayloadAction<string>) {
      subscriptionsAdapter.removeOne(state, cardId);
    },
  },
});

export const { actions } = slice;
export const reducers = { subscriptions: slice.reducer };
