import type { SavvyMoneyView } from './api';
import type { reducers } from './slice';

interface StateWithSavvyMoney {
  savvyMoney: ReturnType<typeof reducers.savvyMoney>;
}

const selectSavvyMoneyState = (state: StateWithSavvyMoney) => state.savvyMoney;

/** Makes the selector of one view's address. */
export function useSelectSavvyMoneyUrlByView(view: SavvyMoneyView) {
  return (state: StateWithSavvyMoney): string | null => selectSavvyMoneyState(state).entities[view]?.url ?? null;
}
