/*
 * Keeps the fetched records and the progress flags of the older screens, with one reducer per
 * slice. A handler returns just the fields it changes, and `createLegacyReducer` spreads them over
 * the previous state, so an omitted field keeps its value. Request and create actions raise a
 * flag, and the matching receive, fail or invalidate action lowers it. Paged slices collect
 * records by id over several responses, whereas the slices made with `createFetchReducer` replace
 * their data with each response.
 */
import { mapById, reuseEqualParts } from '@/library';
import type { HolidayRecord } from '../slices/support';
import { appVersion } from './appVersion';
import { createFetchReducer } from './createFetchReducer';
import { createLegacyReducer } from './createLegacyReducer';
import type {
  BillsharkBill,
  BillsharkProvider,
  CardToken,
  DepositRecord,
  InsurancePolicy,
  InsuranceQuote,
  LegacyCard,
  MessageRecord,
  OfferRecord,
  PaymentRecord,
  ScheduleRecord,
  SupportOverviewRecord,
  ThreadRecord,
} from './records';

type ById<Stored> = Record<string, Stored>;

/**
 * Adds the records to those already stored, so earlier pages stay. A record with a known id
 * replaces the stored one as a whole, and its old fields are not carried over. `reuseEqualParts`
 * then keeps the references of unchanged parts, so that a repeated response doesn't look like a
 * change.
 */
function merge<Stored extends { id: string }>(byId: ById<Stored>, records: Stored[]): ById<Stored> {
  return reuseEqualParts(byId, { ...byId, ...mapById(records) });
}

interface Paged {
  isFetching: boolean;
  isRefreshing: boolean;
}

const IDLE: Paged = { isFetching: false, isRefreshing: false };
/**
 * Leaves `isRefreshing` as it is, so both flags can be true at once.
 */
const fetching = () => ({ isFetching: true });
const refreshing = () => ({ isRefreshing: true });
/**
 * Lowers both flags, whichever request failed, and keeps the records and the total.
 */
const resetToIdle = () => IDLE;

const creating = () => ({ isCreating: true });
const updating = () => ({ isUpdating: true });
const created = () => ({ isCreating: false });
/**
 * One receive or invalidate action ends a creation as well as an update, so both flags are
 * lowered.
 */
const resetWriteFlags = () => ({ isCreating: false, isUpdating: false });

interface CardsState {
  lastUpdated: number | null;
  /**
   * The card's fields are partial because `TOGGLE_CARD` can add an entry for an id that isn't
   * stored yet.
   */
  data: ById<Partial<LegacyCard> & { isEnabled: boolean }>;
}

const noCards: CardsState = { lastUpdated: null, data: {} };

const cards = createLegacyReducer(noCards, {
  // Unlike `merge`, this combines the fields of each card: the stored ones come first, and those
  // of the response override them. A stored `last_four_digits` of "4417" therefore survives a
  // response with just an id and a state.
  RECEIVE_CARDS: ({ data }, { cards, receivedAt }) => ({
    lastUpdated: receivedAt,
    data: {
      ...data,
      ...Object.fromEntries(
        cards.map((card) => [card.id, { ...data[card.id], ...card, isEnabled: card.state === 'active' }]),
      ),
    },
  }),
  // `isEnabled` is derived again here because it is stored next to `state`, and the two must
  // change together. `lastUpdated` stays, since no response was received.
  TOGGLE_CARD: ({ data }, { cardId, targetState }) => ({
    data: { ...data, [cardId]: { ...data[cardId], state: targetState, isEnabled: targetState === 'active' } },
  }),
});

interface DepositsState extends Paged {
  isCreating: boolean;
  agreedTerms: boolean;
  showInstructions: boolean;
  /**
   * Null before a total is known. It is infinite after a non-empty list that came without a total.
   */
  total: number | null;
  byId: ById<DepositRecord>;
  lastUpdated?: number;
}

const noDeposits: DepositsState = {
  ...IDLE,
  isCreating: false,
  agreedTerms: false,
  showInstructions: true,
  total: null,
  byId: {},
};

const deposits = createLegacyReducer(noDeposits, {
  CREATE_DEPOSIT: creating,
  INVALIDATE_DEPOSIT: created,
  REQUEST_DEPOSITS: fetching,
  REFRESH_DEPOSITS: refreshing,
  FAIL_DEPOSITS: resetToIdle,
  // The default applies to undefined alone, so a total of 0 is stored, while a response with a
  // single deposit keeps the earlier total, such as 7. `isCreating` is lowered too, because this
  // action also delivers a newly created deposit.
  RECEIVE_DEPOSITS: (state, { deposits, total = state.total, receivedAt }) => ({
    ...IDLE,
    isCreating: false,
    byId: merge(state.byId, deposits),
    total,
    lastUpdated: receivedAt,
  }),
  ACCEPT_DEPOSIT_TERMS: () => ({ agreedTerms: true }),
  SHOW_DEPOSIT_INSTRUCTIONS: () => ({ showInstructions: true }),
  HIDE_DEPOSIT_INSTRUCTIONS: () => ({ showInstructions: false }),
  // `noDeposits` has no `lastUpdated`, so spreading it would leave the old time in the state. The
  // explicit undefined overwrites it, and the emptied list can't pass for fresh.
  CLEAR_DEPOSITS: () => ({ ...noDeposits, lastUpdated: undefined }),
});

interface MessagesState extends Paged {
  lastUpdated: number | null;
  /**
   * Totals by thread id, as given by the latest response for that thread.
   */
  threadTotals: Record<string, number>;
  /**
   * Messages by thread id, then by message id.
   */
  byThreadId: Record<string, ById<MessageRecord>>;
}

const noMessages: MessagesState = { ...IDLE, lastUpdated: null, threadTotals: {}, byThreadId: {} };

/**
 * The first messages of a thread are merged into an empty record. Other threads keep their
 * references.
 */
function mergeMessages({ byThreadId }: MessagesState, threadId: string, messages: MessageRecord[]) {
  return { ...byThreadId, [threadId]: merge(byThreadId[threadId] ?? {}, messages) };
}

const messages = createLegacyReducer(noMessages, {
  REQUEST_MESSAGES: fetching,
  REFRESH_MESSAGES: refreshing,
  FAIL_MESSAGES: resetToIdle,
  // Stores the message without touching the thread's total, the flags or `lastUpdated`.
  CREATED_MESSAGE: (state, { thread, message }) => ({ byThreadId: mergeMessages(state, thread.id, [message]) }),
  // The messages and the total belong to one thread, but the flags and `lastUpdated` are shared by
  // all threads. The time is therefore that of the latest response for any thread.
  RECEIVE_MESSAGES: (state, { thread, messages, total, receivedAt }) => ({
    ...IDLE,
    byThreadId: mergeMessages(state, thread.id, messages),
    threadTotals: { ...state.threadTotals, [thread.id]: total },
    lastUpdated: receivedAt,
  }),
  // `noMessages` sets every field of the state, so nothing of the previous state remains after the
  // spread.
  CLEAR_MESSAGES: () => noMessages,
});

interface PaymentsState extends Paged {
  isCreating: boolean;
  lastUpdated: number | null;
  total: number | null;
  cursor: string | null;
  byId: ById<PaymentRecord>;
}

const noPayments: PaymentsState = {
  ...IDLE,
  isCreating: false,
  lastUpdated: null,
  total: null,
  cursor: null,
  byId: {},
};

const payments = createLegacyReducer(noPayments, {
  REQUEST_PAYMENTS: fetching,
  REFRESH_PAYMENTS: refreshing,
  FAIL_PAYMENTS: resetToIdle,
  CREATE_PAYMENT: creating,
  INVALIDATE_PAYMENT: created,
  CREATED_PAYMENT: ({ byId }, { payment }) => ({ isCreating: false, byId: merge(byId, [payment]) }),
  // A response without a cursor stores null, which replaces the cursor of the page before. The
  // total has no fallback to the stored one, unlike that of the deposits.
  RECEIVE_PAYMENTS: ({ byId }, { payments, total, cursor = null, receivedAt }) => ({
    ...IDLE,
    byId: merge(byId, payments),
    total,
    cursor,
    lastUpdated: receivedAt,
  }),
  // Compares ids alone, so the given payments need no other fields. An id that isn't stored has no
  // effect: removing "2" from a list with just "1" keeps "1".
  REMOVE_PAYMENTS: ({ byId }, { payments }) => {
    const removedIds = payments.map(({ id }) => id);
    return { byId: Object.fromEntries(Object.entries(byId).filter(([id]) => !removedIds.includes(id))) };
  },
  CLEAR_PAYMENTS: () => noPayments,
});

interface ThreadsState extends Paged {
  lastUpdated: number | null;
  total: number | null;
  byId: ById<ThreadRecord>;
}

const noThreads: ThreadsState = { ...IDLE, lastUpdated: null, total: null, byId: {} };

const threads = createLegacyReducer(noThreads, {
  REQUEST_THREADS: fetching,
  REFRESH_THREADS: refreshing,
  FAIL_THREADS: resetToIdle,
  CREATED_THREAD: ({ byId }, { thread }) => ({ byId: merge(byId, [thread]) }),
  // Falls back to the stored total in the same way as the deposits, for responses that contain a
  // single thread.
  RECEIVE_THREADS: (state, { threads, total = state.total, receivedAt }) => ({
    ...IDLE,
    byId: merge(state.byId, threads),
    total,
    lastUpdated: receivedAt,
  }),
  CLEAR_THREADS: () => noThreads,
});

interface StripeTokenState {
  isCreating: boolean;
  byKey: Record<string, { key: string; token: CardToken }>;
}

const noTokens: StripeTokenState = { isCreating: false, byKey: {} };

const stripeToken = createLegacyReducer(noTokens, {
  // Removes the token of the previous card, which must not be charged in place of the new one.
  CREATE_STRIPE_TOKEN: () => ({ ...noTokens, isCreating: true }),
  // Starting a creation has emptied `byKey`, so normally the new token is the only one. Tokens of
  // overlapping creations are kept side by side under their own keys.
  RECEIVE_STRIPE_TOKEN: ({ byKey }, { tokenSet }) => ({
    isCreating: false,
    byKey: { ...byKey, [tokenSet.key]: tokenSet },
  }),
  FAIL_STRIPE_TOKEN: created,
  CLEAR_STRIPE_TOKEN: () => noTokens,
});

// Most of the slices below only record whether a write is in progress.

const notWriting = { isCreating: false };
const notWritingOrUpdating = { isCreating: false, isUpdating: false };

const billsharkBill = createLegacyReducer(notWritingOrUpdating, {
  CREATE_BILLSHARK_BILL: creating,
  UPDATE_BILLSHARK_BILL: updating,
  RECEIVE_BILLSHARK_BILL: resetWriteFlags,
  INVALIDATE_BILLSHARK_BILL: resetWriteFlags,
});

const noPayment: { isCreating: boolean; lastUpdated: number | null } = { isCreating: false, lastUpdated: null };

const billsharkPayment = createLegacyReducer(noPayment, {
  CREATE_BILLSHARK_PAYMENT: creating,
  RECEIVE_BILLSHARK_PAYMENT: (_, { receivedAt }) => ({ isCreating: false, lastUpdated: receivedAt }),
  INVALIDATE_BILLSHARK_PAYMENT: created,
});

const billsharkUser = createLegacyReducer(notWriting, {
  CREATE_BILLSHARK_USER: creating,
  RECEIVE_BILLSHARK_USER: created,
  INVALIDATE_BILLSHARK_USER: created,
});

/**
 * The wider type adds `data` to the inferred state, which lets a handler return it. The field is
 * absent until a quote is received.
 */
const noQuote: { isCreating: boolean; isUpdating: boolean; data?: InsuranceQuote } = notWritingOrUpdating;

const insuranceQuote = createLegacyReducer(noQuote, {
  CREATE_INSURANCE_QUOTE: creating,
  UPDATE_INSURANCE_QUOTE: updating,
  // Replaces the whole quote. Starting an update or invalidating the quote changes flags alone, so
  // the previous quote stays available meanwhile.
  RECEIVE_INSURANCE_QUOTE: (_, { data }) => ({ ...resetWriteFlags(), data }),
  INVALIDATE_INSURANCE_QUOTE: resetWriteFlags,
});

const noPolicy: { isCreating: boolean; data?: InsurancePolicy } = notWriting;

const insurancePolicy = createLegacyReducer(noPolicy, {
  CREATE_INSURANCE_POLICY: creating,
  RECEIVE_INSURANCE_POLICY: (_, { data }) => ({ isCreating: false, data }),
  INVALIDATE_INSURANCE_POLICY: created,
});

const transfer = createLegacyReducer(notWriting, {
  CREATE_TRANSFER: creating,
  RECEIVE_TRANSFER: created,
  INVALIDATE_TRANSFER: created,
});

/**
 * `active` is absent until notifications are enabled, and no action of this slice sets it to
 * false.
 */
const notAsked: { active?: boolean } = {};

const notifications = createLegacyReducer(notAsked, { ENABLE_NOTIFICATIONS: () => ({ active: true }) });

/** The reducers for the plain actions of `ActionTypes`. New reducers use `createSlice`. */
export const olderReducers = {
  appVersion,
  billsharkBill,
  billsharkBills: createFetchReducer<BillsharkBill[]>('BILLSHARK_BILLS', 'data', []),
  billsharkPayment,
  billsharkProviders: createFetchReducer<BillsharkProvider[]>('BILLSHARK_PROVIDERS', 'billsharkProviders', []),
  billsharkUser,
  cards,
  deposits,
  holidays: createFetchReducer<HolidayRecord[]>('HOLIDAYS', 'holidays', []),
  insurancePolicy,
  insuranceQuote,
  messages,
  notifications,
  offers: createFetchReducer<OfferRecord[]>('OFFERS', 'offers', []),
  payments,
  schedule: createFetchReducer<ScheduleRecord>('SCHEDULE', 'schedule', {}),
  stripeToken,
  supportOverview: createFetchReducer<SupportOverviewRecord>('SUPPORT_OVERVIEW', 'supportOverview', {}),
  threads,
  transfer,
};
