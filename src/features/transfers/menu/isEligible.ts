import { selectFeatureEnabled, selectLoansPayableByCard, selectPayableLoanAccounts } from '@/library';
import type { RootState } from '@/store/reducers';
import {
  selectBillPaySourceAccounts,
  selectCanAddExternalDestination,
  selectCanAddExternalSource,
  selectInternalSourceAccounts,
  selectTransferDestinationAccounts,
  selectTransferSourceAccounts,
} from '@/store/selectors/accounts';
import type { MoneyMovement } from './moneyMovements';

const hasInternalSource = (state: RootState) => selectInternalSourceAccounts(state).length > 0;

/** Whether the member has, or can add, the accounts that it takes to move money in this way. */
const RULES: Record<MoneyMovement, (state: RootState) => boolean> = {
  transfers: (state) =>
    (selectTransferSourceAccounts(state).length > 0 || selectCanAddExternalSource(state)) &&
    (selectTransferDestinationAccounts(state).length > 0 || selectCanAddExternalDestination(state)),
  m2m: hasInternalSource,
  wires: hasInternalSource,
  'ach-payments': hasInternalSource,
  'loan-optionality': (state) => hasInternalSource(state) && selectPayableLoanAccounts(state).length > 0,
  'loan-by-card': (state) => selectLoansPayableByCard(state).length > 0,
  billpay: (state) =>
    !selectFeatureEnabled(state, 'allow_billpay_from_account') || selectBillPaySourceAccounts(state).length > 0,
  zelle: () => true,
  vaf: () => false,
};

export function isEligible(state: RootState, type: MoneyMovement): boolean {
  return RULES[type](state);
}
