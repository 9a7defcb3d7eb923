/*
 * Builds the action objects with which the older part of the store is told that a request started,
 * failed or delivered data, or that stored data should be dropped. Nothing is dispatched here: a
 * caller passes in a reply, a reader takes it apart, and the wanted field goes into a new action
 * together with the current time. An exception thrown by a reader leaves the creator before an
 * action exists, so the caller has to handle it. Creators that call no reader put the given value
 * into the action unchanged. Because of the clock, create an action when its reply arrives, not
 * ahead of time.
 */
import { readTotal } from '../readTotal';
import { type HolidayRecord, readHolidays } from '../slices/support';
import { ActionTypes } from './actionTypes';
import {
  type CardsReply,
  type CardToken,
  type DepositsReply,
  readAppVersion,
  readBills,
  readCards,
  readDeposits,
  readMessages,
  readNewMessage,
  readNewPayment,
  readNewThread,
  readOffers,
  readPayments,
  readPolicy,
  readProviders,
  readQuote,
  readSchedules,
  readSupportOverview,
  readThreads,
  type ThreadsReply,
} from './records';

/** Returns an action creator for a type without a payload. */
function createPlainActionCreator<Type extends string>(type: Type): () => { type: Type } {
  // The returned function closes over `type` and builds a new object on each call, so callers
  // never share an action. It takes no parameters and ignores what it is given, so it can also
  // serve directly as a callback. The type parameter keeps a literal type such as 'A' from
  // widening to string, so that a reducer's switch can tell the actions apart.
  return () => ({ type });
}

/** Returns the list in a response, or its single record as a list. */
function listOrSingle<Item>(list: Item[] | null | undefined, single: Item | null | undefined): Item[] {
  // Only null and undefined count as a missing list. An empty list is a valid answer and wins even
  // over a single record: `[]` with a record gives `[]`, null with a record gives a list of one,
  // and null with null gives `[]`. With `||` the results would be the same, because an empty array
  // is truthy, but callers do depend on getting an array in every case. A given list is returned
  // itself, not a copy, so it must not be changed afterwards.
  return list ?? (single ? [single] : []);
}

/**
 * Derives a creator's parameter type from the reader that the creator calls, so the two can't
 * drift apart when a record changes. The constraint asks for readers that accept unknown, because
 * a server's reply has no proven type. The type exists only at compile time. What examines the
 * value at run time is the call of the reader inside the creator, so that call is needed even
 * though the parameter already looks correctly typed.
 */
type Reply<Reader extends (value: unknown) => unknown> = ReturnType<Reader>;

/**
 * The part of a thread that the message creators require. Typing is structural, so a complete
 * thread record fits too, and then all of its fields travel in the action, because the object is
 * passed on as it is.
 */
interface ThreadReference {
  id: string;
}

/** @deprecated Use `createSlice` actions. */
export const requestSchedule = createPlainActionCreator(ActionTypes.REQUEST_SCHEDULE),
  failSchedule = createPlainActionCreator(ActionTypes.FAIL_SCHEDULE),
  requestHolidays = createPlainActionCreator(ActionTypes.REQUEST_HOLIDAYS),
  failHolidays = createPlainActionCreator(ActionTypes.FAIL_HOLIDAYS),
  requestSupportOverview = createPlainActionCreator(ActionTypes.REQUEST_SUPPORT_OVERVIEW),
  failSupportOverview = createPlainActionCreator(ActionTypes.FAIL_SUPPORT_OVERVIEW),
  requestOffers = createPlainActionCreator(ActionTypes.REQUEST_OFFERS),
  failOffers = createPlainActionCreator(ActionTypes.FAIL_OFFERS),
  requestAppVersion = createPlainActionCreator(ActionTypes.REQUEST_APP_VERSION),
  failAppVersion = createPlainActionCreator(ActionTypes.FAIL_APP_VERSION),
  requestBillsharkProviders = createPlainActionCreator(ActionTypes.REQUEST_BILLSHARK_PROVIDERS),
  failBillsharkProviders = createPlainActionCreator(ActionTypes.FAIL_BILLSHARK_PROVIDERS),
  requestBillsharkBills = createPlainActionCreator(ActionTypes.REQUEST_BILLSHARK_BILLS),
  failBillsharkBills = createPlainActionCreator(ActionTypes.FAIL_BILLSHARK_BILLS),
  requestCards = createPlainActionCreator(ActionTypes.REQUEST_CARDS),
  failCards = createPlainActionCreator(ActionTypes.FAIL_CARDS),
  requestDeposits = createPlainActionCreator(ActionTypes.REQUEST_DEPOSITS),
  refreshDeposits = createPlainActionCreator(ActionTypes.REFRESH_DEPOSITS),
  failDeposits = createPlainActionCreator(ActionTypes.FAIL_DEPOSITS),
  clearDeposits = createPlainActionCreator(ActionTypes.CLEAR_DEPOSITS),
  requestThreads = createPlainActionCreator(ActionTypes.REQUEST_THREADS),
  refreshThreads = createPlainActionCreator(ActionTypes.REFRESH_THREADS),
  failThreads = createPlainActionCreator(ActionTypes.FAIL_THREADS),
  clearThreads = createPlainActionCreator(ActionTypes.CLEAR_THREADS),
  requestMessages = createPlainActionCreator(ActionTypes.REQUEST_MESSAGES),
  refreshMessages = createPlainActionCreator(ActionTypes.REFRESH_MESSAGES),
  failMessages = createPlainActionCreator(ActionTypes.FAIL_MESSAGES),
  clearMessages = createPlainActionCreator(ActionTypes.CLEAR_MESSAGES),
  requestPayments = createPlainActionCreator(ActionTypes.REQUEST_PAYMENTS),
  refreshPayments = createPlainActionCreator(ActionTypes.REFRESH_PAYMENTS),
  failPayments = createPlainActionCreator(ActionTypes.FAIL_PAYMENTS),
  clearPayments = createPlainActionCreator(ActionTypes.CLEAR_PAYMENTS),
  createBillsharkPayment = createPlainActionCreator(ActionTypes.CREATE_BILLSHARK_PAYMENT),
  invalidateBillsharkPayment = createPlainActionCreator(ActionTypes.INVALIDATE_BILLSHARK_PAYMENT),
  createBillsharkUser = createPlainActionCreator(ActionTypes.CREATE_BILLSHARK_USER),
  invalidateBillsharkUser = createPlainActionCreator(ActionTypes.INVALIDATE_BILLSHARK_USER),
  createBillsharkBill = createPlainActionCreator(ActionTypes.CREATE_BILLSHARK_BILL),
  updateBillsharkBill = createPlainActionCreator(ActionTypes.UPDATE_BILLSHARK_BILL),
  invalidateBillsharkBill = createPlainActionCreator(ActionTypes.INVALIDATE_BILLSHARK_BILL),
  createInsuranceQuote = createPlainActionCreator(ActionTypes.CREATE_INSURANCE_QUOTE),
  updateInsuranceQuote = createPlainActionCreator(ActionTypes.UPDATE_INSURANCE_QUOTE),
  invalidateInsuranceQuote = createPlainActionCreator(ActionTypes.INVALIDATE_INSURANCE_QUOTE),
  createInsurancePolicy = createPlainActionCreator(ActionTypes.CREATE_INSURANCE_POLICY),
  invalidateInsurancePolicy = createPlainActionCreator(ActionTypes.INVALIDATE_INSURANCE_POLICY),
  createDeposit = createPlainActionCreator(ActionTypes.CREATE_DEPOSIT),
  invalidateDeposit = createPlainActionCreator(ActionTypes.INVALIDATE_DEPOSIT),
  createPayment = createPlainActionCreator(ActionTypes.CREATE_PAYMENT),
  invalidatePayment = createPlainActionCreator(ActionTypes.INVALIDATE_PAYMENT),
  createStripeToken = createPlainActionCreator(ActionTypes.CREATE_STRIPE_TOKEN),
  failStripeToken = createPlainActionCreator(ActionTypes.FAIL_STRIPE_TOKEN),
  clearStripeToken = createPlainActionCreator(ActionTypes.CLEAR_STRIPE_TOKEN),
  acceptDepositTerms = createPlainActionCreator(ActionTypes.ACCEPT_DEPOSIT_TERMS),
  showDepositInstructions = createPlainActionCreator(ActionTypes.SHOW_DEPOSIT_INSTRUCTIONS),
  hideDepositInstructions = createPlainActionCreator(ActionTypes.HIDE_DEPOSIT_INSTRUCTIONS),
  enableNotifications = createPlainActionCreator(ActionTypes.ENABLE_NOTIFICATIONS);

// The creators below validate the response and add `receivedAt`, the time from which the age of the data is calculated.

/** @deprecated Use `createSlice` actions. */
export const receiveSchedule = (reply: Reply<typeof readSchedules>) => ({
  type: ActionTypes.RECEIVE_SCHEDULE,
  schedule: readSchedules(reply).schedules[0],
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const receiveHolidays = (reply: { holidays: HolidayRecord[] }) => ({
  type: ActionTypes.RECEIVE_HOLIDAYS,
  holidays: readHolidays(reply).holidays,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const receiveSupportOverview = (reply: Reply<typeof readSupportOverview>) => ({
  type: ActionTypes.RECEIVE_SUPPORT_OVERVIEW,
  supportOverview: readSupportOverview(reply).support_overview,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const receiveOffers = (reply: Reply<typeof readOffers>) => ({
  type: ActionTypes.RECEIVE_OFFERS,
  offers: readOffers(reply).offers,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const receiveAppVersion = (reply: Reply<typeof readAppVersion>) => ({
  type: ActionTypes.RECEIVE_APP_VERSION,
  appVersion: readAppVersion(reply).app_version,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const receiveBillsharkProviders = (reply: Reply<typeof readProviders>) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_PROVIDERS,
  billsharkProviders: readProviders(reply).providers,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const receiveBillsharkBills = (reply: Reply<typeof readBills>) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_BILLS,
  data: readBills(reply).bills,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export function receiveCards(reply: CardsReply) {
  // Continue with the reader's result instead of `reply`, so that the action contains what the
  // reader returned. Either field may be absent, depending on whether the reply holds several
  // cards or one.
  const { cards, card } = readCards(reply);
  // A reply with neither field still produces an action, with an empty list and a new time. Unlike
  // deposits and threads, cards carry no total.
  return { type: ActionTypes.RECEIVE_CARDS, cards: listOrSingle(cards, card), receivedAt: Date.now() };
}

/** @deprecated Use `createSlice` actions. */
export function receiveDeposits(reply: DepositsReply) {
  // `meta` matters only next to a list, where the total is read from it. For a single deposit it
  // is ignored.
  const { deposits, deposit, meta } = readDeposits(reply);
  // The `total` key exists only if the reply had a list, because one record says nothing about how
  // many there are. Spreading null or undefined adds no key, so `{ deposit }` gives a list of one
  // without a total. An empty list is truthy, so `{ deposits: [] }` still gets a total, computed
  // from `meta` and the empty list. Setting `total: undefined` instead would differ for code that
  // merges the action or tests for the key.
  return {
    type: ActionTypes.RECEIVE_DEPOSITS,
    deposits: listOrSingle(deposits, deposit),
    ...(deposits && { total: readTotal(meta, deposits) }),
    receivedAt: Date.now(),
  };
}

/** @deprecated Use `createSlice` actions. */
export function receiveThreads(reply: ThreadsReply) {
  // If a reply contained both `threads` and `thread`, the list would be used and the single record
  // dropped.
  const { threads, thread, meta } = readThreads(reply);
  // The condition tests `threads` itself and not the combined list, which is always an array and
  // would therefore add a total for a single thread as well.
  return {
    type: ActionTypes.RECEIVE_THREADS,
    threads: listOrSingle(threads, thread),
    ...(threads && { total: readTotal(meta, threads) }),
    receivedAt: Date.now(),
  };
}

/** @deprecated Use `createSlice` actions. */
export function receiveMessages(thread: ThreadReference, reply: Reply<typeof readMessages>) {
  // Messages have no form with a single record here, so the list goes to `readTotal` without a
  // check and the action always has a `total` key.
  const { messages, meta } = readMessages(reply);
  // The thread comes from the caller and not from the reply, so it must be the one whose messages
  // were requested. A wrong one would label these messages as belonging to another thread.
  return {
    type: ActionTypes.RECEIVE_MESSAGES,
    messages,
    total: readTotal(meta, messages),
    receivedAt: Date.now(),
    thread,
  };
}

/** @deprecated Use `createSlice` actions. */
export function receivePayments(reply: Reply<typeof readPayments>) {
  // `meta` serves two purposes here: the total and the cursor are both taken from it.
  const { payments, meta } = readPayments(reply);
  // The total is read from `meta` and the list together, and the list is passed on unchanged.
  const total = readTotal(meta, payments);
  // `cursor` is undefined if the reply has no `meta` or no `after` in it. The key is present even
  // then, so code that spreads this action over older values replaces an earlier cursor with
  // undefined instead of keeping it.
  return { type: ActionTypes.RECEIVE_PAYMENTS, payments, total, cursor: meta?.after, receivedAt: Date.now() };
}

/** @deprecated Use `createSlice` actions. */
export const createdThread = (reply: Reply<typeof readNewThread>) => ({
  type: ActionTypes.CREATED_THREAD,
  thread: readNewThread(reply).thread,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const createdMessage = (thread: ThreadReference, reply: Reply<typeof readNewMessage>) => ({
  type: ActionTypes.CREATED_MESSAGE,
  message: readNewMessage(reply).message,
  receivedAt: Date.now(),
  thread,
});

/** @deprecated Use `createSlice` actions. */
export const createdPayment = (reply: Reply<typeof readNewPayment>) => ({
  type: ActionTypes.CREATED_PAYMENT,
  payment: readNewPayment(reply).payment,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const removePayments = (payments: { id: string }[]) => ({ type: ActionTypes.REMOVE_PAYMENTS, payments });

/** @deprecated Use `createSlice` actions. */
export const receiveBillsharkBill = (reply: unknown) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_BILL,
  data: reply,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const receiveBillsharkPayment = () => ({
  type: ActionTypes.RECEIVE_BILLSHARK_PAYMENT,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const receiveBillsharkUser = (reply: unknown) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_USER,
  token: reply,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const receiveInsuranceQuote = (reply: Reply<typeof readQuote>) => ({
  type: ActionTypes.RECEIVE_INSURANCE_QUOTE,
  data: readQuote(reply).quote,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const receiveInsurancePolicy = (reply: Reply<typeof readPolicy>) => ({
  type: ActionTypes.RECEIVE_INSURANCE_POLICY,
  data: readPolicy(reply).policy,
  receivedAt: Date.now(),
});

/**
 * `key` is the public key of the tokenisation account. The store holds one token for each key.
 * @deprecated Use `createSlice` actions.
 */
export const receiveStripeToken = (token: CardToken, key: string) => ({
  type: ActionTypes.RECEIVE_STRIPE_TOKEN,
  tokenSet: { key, token },
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const toggleCard = (cardId: string, targetState: 'active' | 'inactive') => ({
  type: ActionTypes.TOGGLE_CARD,
  cardId,
  targetState,
});

/** @deprecated Use `createSlice` actions. */
export const requestAccountHolds = (accountId: string) => ({ type: ActionTypes.REQUEST_ACCOUNT_HOLDS, accountId });

/** @deprecated Use `createSlice` actions. */
export const receiveAccountHolds = <Hold>(accountId: string, reply: { holds: Hold[] }) => ({
  type: ActionTypes.RECEIVE_ACCOUNT_HOLDS,
  accountId,
  holds: reply.holds,
  receivedAt: Date.now(),
});

/** @deprecated Use `createSlice` actions. */
export const failAccountHolds = (accountId: string) => ({ type: ActionTypes.FAIL_ACCOUNT_HOLDS, accountId });

/** Resets the store. A soft reset keeps the saved profiles and the device's settings, and a hard reset removes them. */
export const resetStore = (hard = false) => ({ type: ActionTypes.RESET_STORE, hard });
