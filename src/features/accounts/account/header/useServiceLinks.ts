/*
 * Builds the entries of an account's services menu as pairs of a label and a press handler.
 * Feature flags, the account record in the store and the state of useOrderChecks decide which
 * entries of a fixed list are offered. The order of that list is the order in the menu. Labels are
 * translated at the end, only for the entries that remain.
 */
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { type AccountRecord, canCalculatePayoff, useFeature } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import { useOrderChecks } from './useOrderChecks';

interface ServiceLink {
  /** End of the translation id, after "account-service-link-". */
  id: string;
  /**
   * English text, passed to the translation function as the default.
   */
  label: string;
  isOffered: boolean;
  onPress(): void;
}

const PRODUCTS_WITH_CARDS = ['credit_card', 'checking', 'savings', 'hsa', 'money_market', 'line_of_credit'];

/** Returns the available entries of the account's services menu. */
export function useServiceLinks(accountId: string) {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { featureEnabled } = useFeature();
  // An account that is not in the store becomes an empty record, so entries that depend on its
  // features or product drop out while "Edit account name" stays.
  const account: Partial<AccountRecord> = useSelector((state: RootState) => selectAccount(state, accountId)) ?? {};
  const { features = [], product } = account;
  // Needs both the feature flag and the same name in the account's own feature list.
  const isOn = (service: string) => featureEnabled(service) && features.includes(service);
  // The hook runs for every account, as hooks must, and its second argument keeps it from
  // requesting a URL that the menu would not use.
  const orderChecks = useOrderChecks(accountId, isOn('check_order'));

  // Returns just the press handler, to be spread into an entry. It opens a screen nested in the
  // "AccountServices" navigator and passes the account's id on to it.
  const service = (screen: string, event: string) => ({
    onPress: () => {
      navigate('AccountServices', { screen, params: { id: accountId } });
      logFirebaseEvent(event);
    },
  });
  const links: ServiceLink[] = [
    {
      id: 'edit-account-name',
      label: 'Edit account name',
      isOffered: true,
      ...service('EditAccountName', 'tap_edit_account_name'),
    },
    {
      id: 'manage-cards',
      label: 'Manage cards',
      isOffered: featureEnabled('cards') && PRODUCTS_WITH_CARDS.includes(product?.type ?? ''),
      onPress: () => navigate('Cards'),
    },
    {
      id: 'view-statements',
      label: 'View statements',
      isOffered: featureEnabled('statements'),
      onPress: () => navigate('Statements'),
    },
    {
      id: 'stop-payment',
      label: 'Stop payment on a check',
      isOffered: isOn('stop_payment'),
      ...service('StopPayment', 'tap_stop_payment'),
    },
    {
      id: 'order-checks',
      label: 'Order checks',
      isOffered: orderChecks.isAvailable,
      onPress: orderChecks.open,
    },
    {
      id: 'request-cashiers-check',
      label: "Request a cashier's check",
      isOffered: features.includes('check_withdrawal'),
      ...service('RequestCashiersCheck', 'tap_request_cashiers_check'),
    },
    {
      id: 'calculate-loan-payoff',
      label: 'Calculate loan payoff',
      isOffered: !featureEnabled('hide_loan_calculator') && canCalculatePayoff(account),
      ...service('LoanCalculator', 'tap_calculate_loan_payoff'),
    },
  ];
  // Drops the fields that only this function needs. For example, the id "stop-payment" is looked
  // up as "account-service-link-stop-payment".
  return links
    .filter(({ isOffered }) => isOffered)
    .map(({ id, label, onPress }) => ({
      label: t(`account-service-link-${id}`, label),
      onPress,
    }));
}
