/*
 * Connects API endpoints to slices of the store, mostly by passing a URL, a selector and action
 * creators to `createFetchThunk`. A call reads the selected data, dispatches `start`, sends the
 * signed request and hands the reply to `receive`, or dispatches `fail` after an error. Without
 * `select`, a thunk sends a request on each call. With `select` but no `periodSeconds`, it skips a
 * call only while a request is in progress; with both, recent data also stop the request.
 * `fetchPayee` bypasses these steps and leaves the reply or error to its caller.
 */
import {
  BILLSHARK_PROVIDERS_TIMEOUT_SECONDS,
  HOLIDAYS_TIMEOUT_SECONDS,
  LIMITS_TIMEOUT_SECONDS,
  OFFERS_TIMEOUT_SECONDS,
  SCHEDULE_TIMEOUT_SECONDS,
  SUPPORT_OVERVIEW_TIMEOUT_SECONDS,
} from '@/api/constants';
import {
  type AccountsReply,
  accountSortingActions,
  accountsActions,
  accountsAPI,
  getErrorResponse,
  limits,
  paramsToQuery,
} from '@/library';
import * as older from '../older/actionCreators';
import type { ThreadRecord } from '../older/records';
import type { AppThunk } from '../setupStore';
import { actions as accountHoldActions } from '../slices/accountHolds';
import { actions as billPayActions } from '../slices/billPay';
import { actions as statementsActions } from '../slices/statements';
import { actions as toastActions } from '../slices/toasts';
import { createFetchThunk } from './createFetchThunk';
import { sendSigned } from './sendSigned';

interface Page {
  offset?: number;
}

type Query = Record<string, string | number | boolean>;

/** @deprecated Use `useStoredRequest`. */
export const fetchThreadsIfNeeded = createFetchThunk({
  // Both the argument and its `offset` have defaults, so a call without arguments requests
  // `threads/?offset=0`.
  action: ({ offset = 0 }: Page = {}) => ({ url: `threads/?offset=${offset}` }),
  // The offset plays no part in this check, so a call for the next page is dropped while another
  // page is loading.
  select: ({ threads }) => threads,
  start: older.requestThreads,
  receive: older.receiveThreads,
  fail: older.failThreads,
  logger: () => 'store.threads',
});

/** @deprecated Use `useStoredRequest`. */
export const fetchMessagesIfNeeded = createFetchThunk({
  action: ({ id }: Pick<ThreadRecord, 'id'>, { offset = 0 }: Page = {}) => ({
    url: `threads/${id}/messages/?offset=${offset}`,
  }),
  // The progress flag is read from the slice as a whole, whichever thread is requested.
  select: ({ messages }) => messages,
  start: older.requestMessages,
  // `createFetchThunk` passes the reply first, but this action creator takes the thread first. The
  // page argument is dropped.
  receive: (reply: Parameters<typeof older.receiveMessages>[1], thread) => older.receiveMessages(thread, reply),
  fail: older.failMessages,
  logger: () => 'store.messages',
});

/** @deprecated Use `useStoredRequest`. */
export const fetchDepositsIfNeeded = createFetchThunk({
  action: ({ offset = 0 }: Page = {}) => ({ url: `deposits/?offset=${offset}` }),
  select: ({ deposits }) => deposits,
  start: older.requestDeposits,
  receive: older.receiveDeposits,
  fail: older.failDeposits,
  logger: () => 'store.deposits',
});

/** @deprecated Use `useStoredRequest`. */
export const fetchPaymentsIfNeeded = createFetchThunk({
  action: (query: Query) => ({ url: `payments/?${paramsToQuery(query)}` }),
  // Payments for different queries share one progress flag, so a call with a new query does
  // nothing while an earlier one is running.
  select: ({ payments }) => payments,
  start: older.requestPayments,
  receive: older.receivePayments,
  fail: older.failPayments,
  logger: () => 'store.payments',
});

/** @deprecated Use `useStoredRequest`. */
export const fetchPayeesIfNeeded = createFetchThunk({
  action: (query: Query) => ({ url: `payees/?${paramsToQuery(query)}` }),
  select: ({ billPay }) => billPay.payees,
  // The wrapper keeps the query, which `createFetchThunk` passes to `start`, out of the action.
  start: () => billPayActions.request(),
  receive: billPayActions.receivePayees,
  fail: () => billPayActions.fail(),
  logger: () => 'store.payees',
});

/** @deprecated Use `useStoredRequest`. */
export const fetchStatementsIfNeeded = createFetchThunk({
  action: ({ offset = 0 }: Page = {}) => ({ url: `documents/?type=statement&offset=${offset}` }),
  select: ({ statements }) => statements,
  start: () => statementsActions.request(),
  receive: statementsActions.receive,
  fail: () => statementsActions.fail(),
  logger: () => 'store.statements',
});

/** True if the member has no account with the partner yet, and therefore no bills. */
function isNotEnrolledWithPartnerError(error: unknown): boolean {
  // An error without a response body ends up as `JSON.parse('')`, which throws. The `catch` turns
  // that, and a body that isn't JSON, into false, so the original error is the one that gets
  // rethrown.
  try {
    return JSON.parse(getErrorResponse(error)?.bodyString ?? '').id === 'no_service_user';
  } catch {
    return false;
  }
}

type BillsReply = Parameters<typeof older.receiveBillsharkBills>[0];

/** @deprecated Use `useStoredRequest`. */
export const fetchBillsharkBillsIfNeeded = createFetchThunk({
  action: () => ({ url: 'billshark/bills/' }),
  // Replaces the default `send` to turn one expected error into an empty list. That list goes to
  // `receive` like a normal reply, so neither `fail` nor the error report runs for a member who
  // isn't enrolled.
  send:
    (action): AppThunk<Promise<BillsReply>> =>
    async (dispatch) => {
      try {
        // The `await` is needed: without it, a rejection would leave this function without passing
        // through the `catch` below.
        return await dispatch(sendSigned<BillsReply>(action));
      } catch (error) {
        if (isNotEnrolledWithPartnerError(error)) {
          return { bills: [] };
        }
        throw error;
      }
    },
  select: ({ billsharkBills }) => billsharkBills,
  start: older.requestBillsharkBills,
  receive: older.receiveBillsharkBills,
  fail: older.failBillsharkBills,
  logger: () => 'store.billsharkBills',
});

/** @deprecated Use `useStoredRequest`. */
export const fetchOrRefreshBillsharkProvidersIfNeeded = createFetchThunk({
  action: () => ({ url: 'billshark/providers/' }),
  // Together with `periodSeconds`, this makes the stored `lastUpdated` decide whether a new
  // request is due.
  select: ({ billsharkProviders }) => billsharkProviders,
  periodSeconds: BILLSHARK_PROVIDERS_TIMEOUT_SECONDS,
  start: older.requestBillsharkProviders,
  receive: older.receiveBillsharkProviders,
  fail: older.failBillsharkProviders,
  logger: () => 'store.billsharkProviders',
});

/** @deprecated Use `useStoredRequest`. */
export const fetchOrRefreshHolidaysIfNeeded = createFetchThunk({
  action: () => ({ url: 'support/schedules/holidays/' }),
  select: ({ holidays }) => holidays,
  periodSeconds: HOLIDAYS_TIMEOUT_SECONDS,
  start: older.requestHolidays,
  receive: older.receiveHolidays,
  fail: older.failHolidays,
  logger: () => 'store.holidays',
});

/** @deprecated Use `useStoredRequest`. */
export const fetchOrRefreshScheduleIfNeeded = createFetchThunk({
  action: () => ({ url: 'support/schedules/' }),
  select: ({ schedule }) => schedule,
  periodSeconds: SCHEDULE_TIMEOUT_SECONDS,
  start: older.requestSchedule,
  receive: older.receiveSchedule,
  fail: older.failSchedule,
  logger: () => 'store.schedule',
});

/** @deprecated Use `useStoredRequest`. */
export const fetchOrRefreshSupportOverviewIfNeeded = createFetchThunk({
  action: () => ({ url: 'metrics/support_overview/' }),
  select: ({ supportOverview }) => supportOverview,
  periodSeconds: SUPPORT_OVERVIEW_TIMEOUT_SECONDS,
  start: older.requestSupportOverview,
  receive: older.receiveSupportOverview,
  fail: older.failSupportOverview,
  logger: () => 'store.support_overview',
});

/** @deprecated Use `useStoredRequest`. */
export const fetchOrRefreshOffersIfNeeded = createFetchThunk({
  action: () => ({ url: 'offers/' }),
  select: ({ offers }) => offers,
  periodSeconds: OFFERS_TIMEOUT_SECONDS,
  start: older.requestOffers,
  receive: older.receiveOffers,
  fail: older.failOffers,
  logger: () => 'store.offers',
});

/**
 * `forceRefresh` ignores the cache, for instance after a payment, which changes the limits.
 * @deprecated Use `useStoredRequest`.
 */
export const fetchOrRefreshLimitsIfNeeded = createFetchThunk({
  // The options don't affect the URL. They are declared here so that callers can pass them and
  // `select` receives them.
  action: (_options: { forceRefresh?: boolean } = {}) => ({ url: 'limits/' }),
  // A forced refresh leaves out `lastUpdated`, so the age of the stored limits no longer counts.
  // `isFetching` is kept, so even a forced call is skipped while a request is in progress.
  select: ({ limits: known }, { forceRefresh } = {}) => (forceRefresh ? { isFetching: known.isFetching } : known),
  periodSeconds: LIMITS_TIMEOUT_SECONDS,
  start: () => limits.actions.request(),
  receive: limits.actions.receive,
  fail: () => limits.actions.fail(),
  logger: () => 'store.deposit_limits',
});

/**
 * Shared by the two thunks below. It has no `select`, so `fetchAccounts` sends a request even if
 * another one is running.
 */
const accounts: Parameters<typeof createFetchThunk<[], AccountsReply>>[0] = {
  action: () => accountsAPI.fetchAll(),
  start: accountsActions.request,
  receive: (reply) => accountsActions.receive(reply, true),
  fail: accountsActions.fail,
  logger: () => 'store.accounts',
};

/** @deprecated Use `useStoredRequest`. */
export const fetchAccounts = createFetchThunk(accounts);
/** @deprecated Use `useStoredRequest`. */
export const fetchAccountsIfNeeded = createFetchThunk({
  ...accounts,
  // Adds the progress check to the shared settings. Without `periodSeconds`, stored accounts are
  // fetched again once no request is running.
  select: ({ accounts }) => accounts,
});

type HoldsReply = Parameters<typeof accountHoldActions.receive>[1];

/**
 * The account id is the single argument of the thunks built from this, and each callback below
 * receives it.
 */
const holds: Parameters<typeof createFetchThunk<[accountId: string], HoldsReply>>[0] = {
  action: (accountId) => ({ url: `accounts/${accountId}/holds` }),
  start: accountHoldActions.request,
  // Swaps the arguments, because the action creator expects the account id before the reply.
  receive: (reply, accountId) => accountHoldActions.receive(accountId, reply),
  fail: accountHoldActions.fail,
  // For the account id `7`, the reported name is `store.accountHolds.byAccount[7]`.
  logger: (accountId) => `store.accountHolds.byAccount[${accountId}]`,
};

/** @deprecated Use `useStoredRequest`. */
export const fetchHoldsForAccount = createFetchThunk(holds);
/** @deprecated Use `useStoredRequest`. */
export const fetchHoldsForAccountIfNeeded = createFetchThunk({
  ...holds,
  // The lookup is per account, so a running request for one account doesn't block another. An
  // account without an entry gives undefined, which leads to a request.
  select: ({ accountHolds }, accountId) => accountHolds.byId[accountId],
});

/** @deprecated Use `useStoredRequest`. */
export const fetchAccountSorting = createFetchThunk({
  action: accountsAPI.sorting,
  receive: accountSortingActions.receive,
  // With neither `start` nor `fail`, an error leaves the store untouched and is only reported
  // under this name.
  logger: () => 'store.accountSorting',
});

/**
 * Fetches the cards for the older `cards` slice.
 * @deprecated Use `useStoredRequest`.
 */
export const fetchCards = createFetchThunk({
  // No `logger` is set, so a failure reaches the store through `failCards` but isn't reported.
  action: () => ({ url: 'cards/' }),
  start: older.requestCards,
  receive: older.receiveCards,
  fail: older.failCards,
});

/** @deprecated Use `useStoredRequest`. */
export const fetchPayee = (payeeId: string) => sendSigned({ url: `payees/${payeeId}` });

/** @deprecated Use `useStoredRequest`. */
export const updateThread = createFetchThunk({
  // Sends the whole thread record, not just the changed fields. Without `select`, an update is
  // never skipped, even while the threads are being fetched.
  action: (thread: ThreadRecord) => ({ url: `threads/${thread.id}/`, options: { method: 'PUT', payload: thread } }),
  receive: older.receiveThreads,
  // Returns a thunk instead of an action because two dispatches are needed. The promise of
  // `updateThread` resolves even after an error, so callers can't detect the failure from it; the
  // toast tells the member.
  fail: (): AppThunk => (dispatch) => {
    dispatch(older.failThreads());
    const message = 'Failed to update thread data, please try again.';
    dispatch(toastActions.throwToast({ kind: 'error', message }));
  },
  logger: () => 'store.threads',
});
