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

/** Whether the member has, or can add, the accounts that it takes to move money in this way. */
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
  // Until the bank has told of the accounts, nobody can say that none will do. The screens behind the menu wait for them.
  return !state.accounts.didFetch || RULES[type](state);
}
