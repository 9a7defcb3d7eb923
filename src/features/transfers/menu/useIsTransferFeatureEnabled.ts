/*
 * Decides from feature flags, and for ACH payments also from the kind of user, whether a payment
 * type is enabled. Accounts play no part here; canStartTransferType checks them.
 */
import { useFeature, useIsBusinessUser } from '@/library';
import type { MoneyMovement } from './moneyMovements';

export function useIsTransferFeatureEnabled() {
  const { featureEnabled, featureEquals, isMobileEnabled } = useFeature();
  const isBusiness = useIsBusinessUser();
  // Each rule is a function, so only the requested one runs. The flag mobile_loan_payments turns
  // 'loan-by-card' on and 'loan-optionality' off, so the two are never enabled together.
  const rules: Record<MoneyMovement, () => boolean> = {
    transfers: () => featureEnabled({ or: ['ach', 'internal_transfers'] }),
    billpay: () => featureEnabled('bill_pay'),
    m2m: () => featureEquals('p2p', 'm2m'),
    wires: () => featureEnabled('wires'),
    zelle: () => featureEnabled('zelle'),
    'ach-payments': () => featureEnabled('ach_payments') && isBusiness && isMobileEnabled('mobile_ach_payments'),
    'loan-by-card': () => featureEnabled('mobile_loan_payments'),
    'loan-optionality': () =>
      isMobileEnabled('mobile_loan_payment_optionality') &&
      featureEnabled({ and: ['loan_principal_payment', 'internal_transfers'], not: 'mobile_loan_payments' }),
    // Embedded apps have no feature flag. The institution adds them to the menu instead.
    vaf: () => false,
  };
  return { isEnabled: (type: MoneyMovement) => rules[type]() };
}
