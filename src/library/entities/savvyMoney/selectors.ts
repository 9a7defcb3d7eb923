import type { SavvyMoneyView } from './api';
import type { reducers } from './slice';

interface StateWithSavvyMoney {
  savvyMoney: ReturnType<typeof reducers.savvyMoney>;
}

const selectSavvyMoneyState = (state: StateWithSavvyMoney) => state.savvyMoney;

/** Returns a selector for the URL of a view. */
export function useSelectSavvyMoneyUrlByView(view: SavvyMoneyView) {
  return (state: StateWithSavvyMoney): string | null => selectSavvyMoneyState(state).entities[view]?.url ?? null;
}
