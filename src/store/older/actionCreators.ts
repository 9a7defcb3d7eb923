import { ActionTypes } from './actionTypes';

/** A creator of actions that say all by their type. */
function signal<Type extends string>(type: Type): () => { type: Type } {
  return () => ({ type });
}

/** A list in the reply, or the single record that it holds instead. */
function listOrSingle<Item>(list: Item[] | undefined, single: Item | undefined): (Item | undefined)[] {
  return list ?? [single];
}

interface Page {
  total: number;
  after?: string;
}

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

// Every creator below that stores a reply adds when it came, and the refresh periods count from there.

export const receiveSchedule = <Schedule>(reply: { schedules: Schedule[] }) => ({
  type: ActionTypes.RECEIVE_SCHEDULE,
  schedule: reply.schedules[0],
  receivedAt: Date.now(),
});

export const receiveHolidays = <Holiday>(reply: { holidays: Holiday[] }) => ({
  type: ActionTypes.RECEIVE_HOLIDAYS,
  holidays: reply.holidays,
  receivedAt: Date.now(),
});

export const receiveSupportOverview = <Overview>(reply: { support_overview: Overview }) => ({
  type: ActionTypes.RECEIVE_SUPPORT_OVERVIEW,
  supportOverview: reply.support_overview,
  receivedAt: Date.now(),
});

export const receiveOffers = <Offer>(reply: { offers: Offer[] }) => ({
  type: ActionTypes.RECEIVE_OFFERS,
  offers: reply.offers,
  receivedAt: Date.now(),
});

export const receiveAppVersion = (reply: { app_version: { status?: string } }) => ({
  type: ActionTypes.RECEIVE_APP_VERSION,
  appVersion: reply.app_version,
  receivedAt: Date.now(),
});

export const receiveBillsharkProviders = <Provider>(reply: { providers: Provider[] }) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_PROVIDERS,
  billsharkProviders: reply.providers,
  receivedAt: Date.now(),
});

export const receiveBillsharkBills = <Bill>(reply: { bills: Bill[] }) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_BILLS,
  data: reply.bills,
  receivedAt: Date.now(),
});

export const receiveCards = <Card>(reply: { cards?: Card[]; card?: Card }) => ({
  type: ActionTypes.RECEIVE_CARDS,
  cards: listOrSingle(reply.cards, reply.card),
  receivedAt: Date.now(),
});

export const receiveDeposits = <Deposit>(reply: { deposits?: Deposit[]; deposit?: Deposit; meta?: Page }) => ({
  type: ActionTypes.RECEIVE_DEPOSITS,
  deposit: reply.deposit,
  deposits: listOrSingle(reply.deposits, reply.deposit),
  ...(reply.meta && { total: reply.meta.total }),
  receivedAt: Date.now(),
});

export const receiveThreads = <Thread>(reply: { threads?: Thread[]; thread?: Thread; meta?: Page }) => ({
  type: ActionTypes.RECEIVE_THREADS,
  threads: listOrSingle(reply.threads, reply.thread),
  ...(reply.meta && { total: reply.meta.total }),
  receivedAt: Date.now(),
});

export const receiveMessages = <Message>(thread: ThreadReference, reply: { messages: Message[]; meta: Page }) => ({
  type: ActionTypes.RECEIVE_MESSAGES,
  messages: reply.messages,
  total: reply.meta.total,
  receivedAt: Date.now(),
  thread,
});

export const receivePayments = <Payment>(reply: { payments: Payment[]; meta: Page }) => ({
  type: ActionTypes.RECEIVE_PAYMENTS,
  payments: reply.payments,
  total: reply.meta.total,
  cursor: reply.meta.after,
  receivedAt: Date.now(),
});

export const createdThread = <Thread>(reply: { thread: Thread }) => ({
  type: ActionTypes.CREATED_THREAD,
  thread: reply.thread,
  receivedAt: Date.now(),
});

export const createdMessage = <Message>(thread: ThreadReference, reply: { message: Message }) => ({
  type: ActionTypes.CREATED_MESSAGE,
  message: reply.message,
  receivedAt: Date.now(),
  thread,
});

export const createdPayment = <Payment>(reply: { payment: Payment }) => ({
  type: ActionTypes.CREATED_PAYMENT,
  payment: reply.payment,
  receivedAt: Date.now(),
});

export const removePayments = (payments: { id: string }[]) => ({ type: ActionTypes.REMOVE_PAYMENTS, payments });

export const receiveBillsharkBill = <Bill>(reply: Bill) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_BILL,
  data: reply,
  receivedAt: Date.now(),
});

export const receiveBillsharkPayment = () => ({
  type: ActionTypes.RECEIVE_BILLSHARK_PAYMENT,
  receivedAt: Date.now(),
});

export const receiveBillsharkUser = <Token>(reply: Token) => ({
  type: ActionTypes.RECEIVE_BILLSHARK_USER,
  token: reply,
  receivedAt: Date.now(),
});

export const receiveInsuranceQuote = <Quote>(reply: { quote: Quote }) => ({
  type: ActionTypes.RECEIVE_INSURANCE_QUOTE,
  data: reply.quote,
  receivedAt: Date.now(),
});

export const receiveInsurancePolicy = <Policy>(reply: { policy: Policy }) => ({
  type: ActionTypes.RECEIVE_INSURANCE_POLICY,
  data: reply.policy,
  receivedAt: Date.now(),
});

/** The key names the tokenisation account, so that the store holds one token for each. */
export const receiveStripeToken = <Token>(token: Token, key: string) => ({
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
