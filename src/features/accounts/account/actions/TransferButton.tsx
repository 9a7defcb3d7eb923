import type { StyleProp, ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useCanPayWithCard } from '@/features/loans';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { type Account, loanOptionality, useBAccount, useFeature, useInstitution } from '@/library';
import type { RootState } from '@/store/reducers';
import {
  selectHasLoanPaymentSource,
  selectHasTransferDestination,
  selectHasTransferSource,
} from '@/store/selectors/accounts';
import { CompactButton } from './CompactButton';

interface AccountButtonProps {
  accountId: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Returns the route for a transfer from a deposit account, or for a payment to a loan or card. Undefined if the member
 * has no other account to transfer to or pay from.
 */
function useTransferRoute(account: Account) {
  const { featureEnabled, isMobileEnabled } = useFeature();
  const canPayWithCard = useCanPayWithCard(account.id);
  const canPayPrincipalOnly = loanOptionality.useCanPayPrincipalOnly(account.id);
  const hasLoanPaymentSource = useSelector((state: RootState) => selectHasLoanPaymentSource(state, account.id));
  const hasOtherSide = useSelector((state: RootState) =>
    account.isDeposit() ? selectHasTransferDestination(state, account.id) : selectHasTransferSource(state, account.id),
  );
  if (canPayWithCard) {
    return 'LoanPayByCard';
  }
  if (isMobileEnabled('mobile_loan_payment_optionality') && canPayPrincipalOnly && hasLoanPaymentSource) {
    return 'LoanOptionality';
  }
  if (!hasOtherSide) {
    return undefined;
  }
  // The new transfer form accepts loans only with this feature flag. The old form always accepts them.
  const isTaken = !account.isInternalLoan() || featureEnabled('enable_loans_in_transfer_flow');
  return isTaken && featureEnabled('mobile_transfers_redesign') ? 'TransferFundsHome' : 'Transfer';
}

/** Renders nothing if the member can neither transfer money from the account nor make a payment to it. */
export function TransferButton({ accountId, style }: AccountButtonProps) {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { featureEnabled } = useFeature();
  const institution = useInstitution();
  const account = useBAccount(accountId);
  const route = useTransferRoute(account);

  const isSource = account.isDeposit();
  const isPossible = isSource
    ? account.isValidInternalOrExternalTransferSource(Boolean(institution?.ach_allows_pull))
    : account.isValidInternalOrExternalTransferDestination(Boolean(institution?.ach_allows_push));
  if (!route || !isPossible || !featureEnabled({ or: ['ach', 'internal_transfers'] })) {
    return null;
  }
  const label = isSource
    ? t('account-detail-button-transfer-funds', 'Transfer funds')
    : t('account-detail-button-make-a-payment', 'Make a payment');
  return (
    <CompactButton
      testID="transfer-button"
      label={label}
      style={style}
      onPress={() => {
        navigate(route, isSource ? { fromAccount: { id: accountId } } : { toAccount: { id: accountId } });
        logFirebaseEvent(`tap_${label}`);
      }}
    />
  );
}
