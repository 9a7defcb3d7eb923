import type { InstitutionRecord } from '@/library';
import type { RootState } from '../reducers';
import { selectCurrentBUser, selectToken } from '../slices/session';
import { createListSelectors, sortBy } from './listSelectors';
import type { MessageRecord, OfferRecord, PaymentRecord, ThreadRecord } from './records';
import { isInMonth } from './transactionSelectors';

export {
  businessPermissions,
  dualApprovalRequired,
  isBusinessUser,
  selectAccounts,
  selectBAccount,
  selectFeatureEnabled,
  selectFeatureEquals,
  selectFeatures,
  selectInstitution,
  selectInternalAccounts,
} from '@/library';
export {
  selectAccount,
  selectAccountCount,
  selectAccountName,
  selectBillPaySourceAccounts,
  selectCanAddExternalDestination,
  selectCanAddExternalSource,
  selectExternalAccount,
  selectExternalUnverifiedAccounts,
  selectGroupedAccounts,
  selectHiddenAccountIds,
  selectHomeAccounts,
  selectInternalSourceAccounts,
  selectTransferDestinationAccounts,
  selectTransferSourceAccounts,
} from '../selectors/accounts';
export { selectTransactionsForAccount } from '../selectors/transactions';
export { selectAccountHolds } from '../slices/accountHolds';
export { selectShowIntroduction } from '../slices/introduction';
export { selectProfileToSwitchTo } from '../slices/localSettings';
export {
  selectPendingTransactionsByAccount,
  selectPendingTransactionsForAccount,
  selectRecentPendingTransactions,
} from '../slices/pendingTransactions';
export {
  selectAccessToken,
  selectAuthdFetchApi,
  selectAuthHeaders,
  selectBiometricsEnabled,
  selectCurrentBUser as currentUser,
  selectPrimaryAddress,
  selectSecret as secret,
  selectSession,
  selectSession as session,
  selectToken,
  selectUser,
  selectUserFeatures,
} from '../slices/session';
export { selectTransactionsIsFetching } from '../slices/transactions';
export { selectInteractiveProfiles } from '../slices/userProfiles';
export * from './accountSelectors';
export { isAppVersionDeprecated, isAppVersionExpired } from './appVersion';
export * from './supportHours';
export * from './transactionSelectors';

/**
 * Returns undefined instead of an empty string while no member is signed in.
 * @deprecated Use `selectToken`.
 */
export const token = (state: RootState) => selectToken(state) || undefined;
/** @deprecated Use `selectCurrentBUser`. */
export const currentOrg = (state: RootState) => selectCurrentBUser(state)?.org_uuid ?? null;
/** @deprecated Use `selectCurrentBUser`. */
export const currentRole = (state: RootState) => selectCurrentBUser(state)?.org_role ?? null;

/** @deprecated Use `useInstitution`. */
export function institutionData<Field extends keyof InstitutionRecord>(
  state: RootState,
  field: Field,
): InstitutionRecord[Field] {
  return state.institution.data[field];
}

/** @deprecated Use `useInstitution`. */
export const institutionAchTermsUrl = (state: RootState) => institutionData(state, 'ach_terms_url');
/** @deprecated Use `useInstitution`. */
export const institutionDisableDailyTransfer = (state: RootState) => institutionData(state, 'disable_daily_transfer');
/** @deprecated Use `useInstitution`. */
export const institutionDisableSemimonthlyTransfer = (state: RootState) =>
  institutionData(state, 'disable_semimonthly_transfer');
export const authenticatingInstitutionApp = (state: RootState) => state.institution.authenticatingApp;

/**
 * Returns the URL of the institution's website.
 * @deprecated Use `useInstitution`.
 */
export function institutionUrl(state: RootState): string {
  const domain = institutionData(state, 'main_domain') ?? '';
  if (!domain || domain.startsWith('http')) {
    return domain;
  }
  return domain.startsWith('www.') ? `https://${domain}` : `https://www.${domain}`;
}

function parseHost(address: string): string {
  try {
    return new URL(address).hostname;
  } catch {
    return '';
  }
}

/**
 * True if the URL is exactly one subdomain below the institution's domain, such as "secure.bank.example".
 * @deprecated Use `useInstitution`.
 */
export function institutionDomain(state: RootState, address: string): boolean {
  const [, ...parent] = parseHost(address).split('.');
  return parent.length > 1 && parent.join('.') === institutionData(state, 'main_domain');
}

const threads = createListSelectors<ThreadRecord>(
  (state) => state.threads,
  ({ updated_at }) => updated_at,
);
/** @deprecated Use the selectors of `@/store/slices/messaging`. */
export const hasThreadsLoaded = threads.hasLoaded;
/** @deprecated Use the selectors of `@/store/slices/messaging`. */
export const hasMoreThreads = threads.hasMore;
/** @deprecated Use the selectors of `@/store/slices/messaging`. */
export const threadCount = (state: RootState) => threads.newestFirst(state).length;
/** @deprecated Use the selectors of `@/store/slices/messaging`. */
export const openThreadCount = (state: RootState) =>
  threads.newestFirst(state).filter((thread) => thread.state === 'open').length;

/**
 * Returns the open threads before the closed ones, each newest first.
 * @deprecated Use the selectors of `@/store/slices/messaging`.
 */
export const allThreadsByDate = (state: RootState) =>
  sortBy(threads.newestFirst(state), (thread) => (thread.state === 'closed' ? 'closed' : 'open'), 'descending');

/** @deprecated Use the selectors of `@/store/slices/messaging`. */
export function threadsForMonth(state: RootState, year: number, month: number): ThreadRecord[] {
  return threads
    .newestFirst(state)
    .filter((thread) => thread.state !== 'closed' && isInMonth(thread.updated_at, year, month));
}

type Thread = Pick<ThreadRecord, 'id'>;

/** @deprecated Use the selectors of `@/store/slices/messaging`. */
export function messagesForThreadByDate({ messages }: RootState, { id }: Thread): MessageRecord[] {
  const ofThread = Object.values(messages.byThreadId[id] ?? {}).filter(({ thread_id }) => thread_id === id);
  return sortBy(ofThread, ({ created_at }) => created_at, 'descending');
}

/** @deprecated Use the selectors of `@/store/slices/messaging`. */
export const hasMessagesLoaded = ({ messages }: RootState, { id }: Thread) => Boolean(messages.threadTotals[id]);
/** @deprecated Use the selectors of `@/store/slices/messaging`. */
export const hasMoreMessages = ({ messages }: RootState, { id }: Thread) =>
  Object.keys(messages.byThreadId[id] ?? {}).length < (messages.threadTotals[id] ?? 0);

const payments = createListSelectors<PaymentRecord>(
  (state) => state.payments,
  ({ send_date }) => send_date,
);
/** @deprecated Use the selectors of `@/store/slices/billPay`. */
export const allPayments = payments.newestFirst;
/** @deprecated Use the selectors of `@/store/slices/billPay`. */
export const hasPaymentsLoaded = payments.hasLoaded;
/** @deprecated Use the selectors of `@/store/slices/billPay`. */
export const hasMorePayments = (state: RootState) => state.payments.cursor !== null;
/** @deprecated Use the selectors of `@/store/slices/billPay`. */
export const pendingPaymentsByDate = (state: RootState) =>
  allPayments(state)
    .filter((payment) => payment.state === 'pending')
    .reverse();

/** @deprecated Add new selectors to `@/store/slices`. */
export const { newestFirst: allDepositsByDate, hasMore: hasMoreDeposits } = createListSelectors(
  (state) => state.deposits,
  ({ updated_at }) => updated_at,
);

/** @deprecated Add new selectors to `@/store/slices`. */
export const {
  newestFirst: allStatementsByDate,
  hasLoaded: hasStatementsLoaded,
  hasMore: hasMoreStatements,
} = createListSelectors(
  (state) => state.statements,
  ({ created_at }) => created_at,
);

/** @deprecated Add new selectors to `@/store/slices`. */
export const allBillsharkProvidersByName = (state: RootState) =>
  sortBy(state.billsharkProviders.data, ({ provider_name }) => provider_name, 'ascending');
/** @deprecated Add new selectors to `@/store/slices`. */
export const hasBillsharkProvidersLoaded = (state: RootState) => state.billsharkProviders.data.length > 0;

/**
 * Returns a random offer for the location at each call.
 * @deprecated Add new selectors to `@/store/slices`.
 */
export function offerByLocation(state: RootState, location: string): OfferRecord | undefined {
  const fitting = state.offers.data.filter((offer) => offer.location === location);
  return fitting[Math.floor(Math.random() * fitting.length)];
}

/** @deprecated Add new selectors to `@/store/slices`. */
export const stripeTokenIdByKey = (state: RootState, key: string) => state.stripeToken.byKey[key]?.token.id ?? null;
/** @deprecated Add new selectors to `@/store/slices`. */
export const hasNotificationsActive = (state: RootState) => Boolean(state.notifications.active);
