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

/** Until the bank has told of the accounts, nobody can say that none will do. The screens behind the menu wait for them. */
const isAny = ({ accounts }: RootState, fitting: readonly unknown[]) => fitting.length > 0 || !accounts.didFetch;

const hasInternalSource = (state: RootState) => isAny(state, selectInternalSourceAccounts(state));

/** Whether the member has, or can add, the accounts that it takes to move money in this way. */
const RULES: Record<MoneyMovement, (state: RootState) => boolean> = {
  transfers: (state) =>
    (isAny(state, selectTransferSourceAccounts(state)) || selectCanAddExternalSource(state)) &&
    (isAny(state, selectTransferDestinationAccounts(state)) || selectCanAddExternalDestination(state)),
  m2m: hasInternalSource,
  wires: hasInternalSource,
  'ach-payments': hasInternalSource,
  'loan-optionality': (state) => hasInternalSource(state) && isAny(state, selectPayableLoanAccounts(state)),
  'loan-by-card': (state) => isAny(state, selectLoansPayableByCard(state)),
  billpay: (state) =>
    !selectFeatureEnabled(state, 'allow_billpay_from_account') || isAny(state, selectBillPaySourceAccounts(state)),
  zelle: () => true,
  vaf: () => false,
};

export function isEligible(state: RootState, type: MoneyMovement): boolean {
  return RULES[type](state);
}
