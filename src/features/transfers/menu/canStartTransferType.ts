import { selectFeatureEnabled, selectLoansPayableByCard, selectPayableLoanAccounts } from '@/library';
import type { RootState } from '@/store/reducers';
import {
  selectBillPaySourceAccounts,
  selectCanTransfer,
  selectHasLoanPaymentSource,
  selectInternalSourceAccounts,
} from '@/store/selectors/accounts';
import type { ScreenMovement } from './useLaunchTransferFlow';

const hasInternalSource = (state: RootState) => selectInternalSourceAccounts(state).length > 0;

/** True if the member has, or can add, the accounts that a payment type requires. */
const RULES: Record<ScreenMovement, (state: RootState) => boolean> = {
  transfers: selectCanTransfer,
  m2m: hasInternalSource,
  wires: hasInternalSource,
  'ach-payments': hasInternalSource,
  'loan-optionality': (state) =>
    selectPayableLoanAccounts(state).some(({ id }) => selectHasLoanPaymentSource(state, id)),
  'loan-by-card': (state) => selectLoansPayableByCard(state).length > 0,
  billpay: (state) =>
    !selectFeatureEnabled(state, 'allow_billpay_from_account') || selectBillPaySourceAccounts(state).length > 0,
};

export function canStartTransferType(state: RootState, type: ScreenMovement): boolean {
  // Allows every payment type until the accounts are loaded. The screens behind the menu wait for them.
  return !state.accounts.didFetch || RULES[type](state);
}
