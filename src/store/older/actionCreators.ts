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

/** A creator of actions that say all by their type. */
function signal<Type extends string>(type: Type): () => { type: Type } {
  return () => ({ type });
}

/** A list in the reply, or the single record that it holds instead. */
function listOrSingle<Item>(list: Item[] | null | undefined, single: Item | null | undefined): Item[] {
  return list ?? (single ? [single] : []);
}

type Reply<Reader extends (value: unknown) => unknown> = ReturnType<Reader>;

interface ThreadReference {
  id: string;
}

export const requestSchedule = signal(ActionTypes.REQUEST_SCHEDULE);
export const failSchedule = signal(ActionTypes.FAIL_SCHEDULE);
export const requestHolidays = signal(ActionTypes.REQUEST_HOLIDAYS);
export const failHolidays = signal(ActionTypes.FAIL_HOLIDAYS);
export const requestSupportOverview = signal(ActionTypes.REQUEST_SUPPORT_OVERVIEW);
export const failSupportOverview = signal(ActionTypes.FAIL_SUPPORT_OVERVIEW);
export const requestOffers = signal(ActionTypes.REQUEST_OFFERS);
export const failOffers = signal(ActionTypes.FAIL_OFFERS);
export const requestAppVersion = signal(ActionTypes.REQUEST_APP_VERSION);
export const failAppVersion = signal(ActionTypes.FAIL_APP_VERSION);
export const requestBillsharkProviders = signal(ActionTypes.REQUEST_BILLSHARK_PROVIDERS);
export const failBillsharkProviders = signal(ActionTypes.FAIL_BILLSHARK_PROVIDERS);
export const requestBillsharkBills = signal(ActionTypes.REQUEST_BILLSHARK_BILLS);
export const failBillsharkBills = signal(ActionTypes.FAIL_BILLSHARK_BILLS);
export const requestCards = signal(ActionTypes.REQUEST_CARDS);
export const failCards = signal(ActionTypes.FAIL_CARDS);
export const requestDeposits = signal(ActionTypes.REQUEST_DEPOSITS);
export const refreshDeposits = signal(ActionTypes.REFRESH_DEPOSITS);
export const failDeposits = signal(ActionTypes.FAIL_DEPOSITS);
export const clearDeposits = signal(ActionTypes.CLEAR_DEPOSITS);
export const requestThreads = signal(ActionTypes.REQUEST_THREADS);
export const refreshThreads = signal(ActionTypes.REFRESH_THREADS);
export const failThreads = signal(ActionTypes.FAIL_THREADS);
export const clearThreads = signal(ActionTypes.CLEAR_THREADS);
export const requestMessages = signal(ActionTypes.REQUEST_MESSAGES);
export const refreshMessages = signal(ActionTypes.REFRESH_MESSAGES);
export const failMessages = signal(ActionTypes.FAIL_MESSAGES);
export const clearMessages = signal(ActionTypes.CLEAR_MESSAGES);
export const requestPayments = signal(ActionTypes.REQUEST_PAYMENTS);
export const refreshPayments = signal(ActionTypes.REFRESH_PAYMENTS);
export const failPayments = signal(ActionTypes.FAIL_PAYMENTS);
export const clearPayments = signal(ActionTypes.CLEAR_PAYMENTS);
export const createBillsharkPayment = signal(ActionTypes.CREATE_BILLSHARK_PAYMENT);
export const invalidateBillsharkPayment = signal(ActionTypes.INVALIDATE_BILLSHARK_PAYMENT);
export const createBillsharkUser = signal(ActionTypes.CREATE_BILLSHARK_USER);
export const invalidateBillsharkUser = signal(ActionTypes.INVALIDATE_BILLSHARK_USER);
export const createBillsharkBill = signal(ActionTypes.CREATE_BILLSHARK_BILL);
export const updateBillsharkBill = signal(ActionTypes.UPDATE_BILLSHARK_BILL);
export const invalidateBillsharkBill = signal(ActionTypes.INVALIDATE_BILLSHARK_BILL);
export const createInsuranceQuote = signal(ActionTypes.CREATE_INSURANCE_QUOTE);
export const updateInsuranceQuote = signal(ActionTypes.UPDATE_INSURANCE_QUOTE);
export const invalidateInsuranceQuote = signal(ActionTypes.INVALIDATE_INSURANCE_QUOTE);
export const createInsurancePolicy = signal(ActionTypes.CREATE_INSURANCE_POLICY);
export const invalidateInsurancePolicy = signal(ActionTypes.INVALIDATE_INSURANCE_POLICY);
export const createDeposit = signal(ActionTypes.CREATE_DEPOSIT);
export const invalidateDeposit = signal(ActionTypes.INVALIDATE_DEPOSIT);
export const createPayment = signal(ActionTypes.CREATE_PAYMENT);
export const invalidatePayment = signal(ActionTypes.INVALIDATE_PAYMENT);
export const createStripeToken = signal(ActionTypes.CREATE_STRIPE_TOKEN);
export const failStripeToken = signal(ActionTypes.FAIL_STRIPE_TOKEN);
export const clearStripeToken = signal(ActionTypes.CLEAR_STRIPE_TOKEN);
export const acceptDepositTerms = signal(ActionTypes.ACCEPT_DEPOSIT_TERMS);
export const showDepositInstructions = signal(ActionTypes.SHOW_DEPOSIT_INSTRUCTIONS);
export const hideDepositInstructions = signal(ActionTypes.HIDE_DEPOSIT_INSTRUCTIONS);
export const enableNotifications = signal(ActionTypes.ENABLE_NOTIFICATIONS);

// Every creator below that stores a reply checks it, and adds when it came: the refresh periods count from there.

export const receiveSchedule = (reply: Reply<typeof readSchedules>) => ({
  type: ActionTypes.RECEIVE_SCHEDULE,
  schedule: readSchedules(reply).schedules[0],
  receivedAt: Date.now(),
});

export const receiveHolidays = (reply: { holidays: HolidayRecord[] }) => ({
  type: ActionTypes.RECEIVE_HOLIDAYS,
  holidays: readHolidays(reply).holidays,
  receivedAt: Date.now(),
});

export const receiveSupportOverview = (reply: Reply<typeof readSupportOverview>) => ({
  type: ActionTypes.RECEIVE_SUPPORT_OVERVIEW,
  supportOverview: readSupportOverview(reply).support_overview,
  receivedAt: Date.now(),
});

export const receiveOffers = (reply: Reply<typeof readOffers>) => ({
  type: ActionTypes.RECEIVE_OFFERS,
  offers: readOffers(reply).offers,
  receivedAt: Date.now(),
});

export const receiveAppVersion = (reply: Reply<typeof readAppVersion>) => ({
  type: ActionTypes.RECEIVE_APP_VERSION,
  appVersion: readAppVersion(reply).app_version,
  receivedAt: Date.now(),
});

export const receiveBillsharkProviders = (reply: Reply<typeof readProviders>) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_PROVIDERS,
  billsharkProviders: readProviders(reply).providers,
  receivedAt: Date.now(),
});

export const receiveBillsharkBills = (reply: Reply<typeof readBills>) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_BILLS,
  data: readBills(reply).bills,
  receivedAt: Date.now(),
});

export function receiveCards(reply: CardsReply) {
  const { cards, card } = readCards(reply);
  return { type: ActionTypes.RECEIVE_CARDS, cards: listOrSingle(cards, card), receivedAt: Date.now() };
}

export function receiveDeposits(reply: DepositsReply) {
  const { deposits, deposit, meta } = readDeposits(reply);
  return {
    type: ActionTypes.RECEIVE_DEPOSITS,
    deposits: listOrSingle(deposits, deposit),
    ...(deposits && { total: readTotal(meta, deposits) }),
    receivedAt: Date.now(),
  };
}

export function receiveThreads(reply: ThreadsReply) {
  const { threads, thread, meta } = readThreads(reply);
  return {
    type: ActionTypes.RECEIVE_THREADS,
    threads: listOrSingle(threads, thread),
    ...(threads && { total: readTotal(meta, threads) }),
    receivedAt: Date.now(),
  };
}

export function receiveMessages(thread: ThreadReference, reply: Reply<typeof readMessages>) {
  const { messages, meta } = readMessages(reply);
  return {
    type: ActionTypes.RECEIVE_MESSAGES,
    messages,
    total: readTotal(meta, messages),
    receivedAt: Date.now(),
    thread,
  };
}

export function receivePayments(reply: Reply<typeof readPayments>) {
  const { payments, meta } = readPayments(reply);
  const total = readTotal(meta, payments);
  return { type: ActionTypes.RECEIVE_PAYMENTS, payments, total, cursor: meta?.after, receivedAt: Date.now() };
}

export const createdThread = (reply: Reply<typeof readNewThread>) => ({
  type: ActionTypes.CREATED_THREAD,
  thread: readNewThread(reply).thread,
  receivedAt: Date.now(),
});

export const createdMessage = (thread: ThreadReference, reply: Reply<typeof readNewMessage>) => ({
  type: ActionTypes.CREATED_MESSAGE,
  message: readNewMessage(reply).message,
  receivedAt: Date.now(),
  thread,
});

export const createdPayment = (reply: Reply<typeof readNewPayment>) => ({
  type: ActionTypes.CREATED_PAYMENT,
  payment: readNewPayment(reply).payment,
  receivedAt: Date.now(),
});

export const removePayments = (payments: { id: string }[]) => ({ type: ActionTypes.REMOVE_PAYMENTS, payments });

export const receiveBillsharkBill = (reply: unknown) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_BILL,
  data: reply,
  receivedAt: Date.now(),
});

export const receiveBillsharkPayment = () => ({
  type: ActionTypes.RECEIVE_BILLSHARK_PAYMENT,
  receivedAt: Date.now(),
});

export const receiveBillsharkUser = (reply: unknown) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_USER,
  token: reply,
  receivedAt: Date.now(),
});

export const receiveInsuranceQuote = (reply: Reply<typeof readQuote>) => ({
  type: ActionTypes.RECEIVE_INSURANCE_QUOTE,
  data: readQuote(reply).quote,
  receivedAt: Date.now(),
});

export const receiveInsurancePolicy = (reply: Reply<typeof readPolicy>) => ({
  type: ActionTypes.RECEIVE_INSURANCE_POLICY,
  data: readPolicy(reply).policy,
  receivedAt: Date.now(),
});

/** The key names the tokenisation account, so that the store holds one token for each. */
export const receiveStripeToken = (token: CardToken, key: string) => ({
  type: ActionTypes.RECEIVE_STRIPE_TOKEN,
  tokenSet: { key, token },
  receivedAt: Date.now(),
});

export const toggleCard = (cardId: string, targetState: 'active' | 'inactive') => ({
  type: ActionTypes.TOGGLE_CARD,
  cardId,
  targetState,
});

export const requestAccountHolds = (accountId: string) => ({ type: ActionTypes.REQUEST_ACCOUNT_HOLDS, accountId });

export const receiveAccountHolds = <Hold>(accountId: string, reply: { holds: Hold[] }) => ({
  type: ActionTypes.RECEIVE_ACCOUNT_HOLDS,
  accountId,
  holds: reply.holds,
  receivedAt: Date.now(),
});

export const failAccountHolds = (accountId: string) => ({ type: ActionTypes.FAIL_ACCOUNT_HOLDS, accountId });

/** A soft reset keeps the device's memory of its users; a hard one, for a forgotten device, keeps nothing. */
export const resetStore = (hard = false) => ({ type: ActionTypes.RESET_STORE, hard });
