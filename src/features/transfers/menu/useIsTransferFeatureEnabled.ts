import { useFeature, useIsBusinessUser } from '@/library';
import type { MoneyMovement } from './moneyMovements';

/** Gives the function that tells whether a way to move money is switched on for this member. */
export function useIsTransferFeatureEnabled() {
  const { featureEnabled, featureEquals, isMobileEnabled } = useFeature();
  const isBusiness = useIsBusinessUser();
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
    // Its application is on the menu or not.
    vaf: () => false,
  };
  return { isEnabled: (type: MoneyMovement) => rules[type]() };
}
