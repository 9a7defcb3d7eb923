export { SavvyMoneyViewUrl } from './api';
export { useFetchSavvyMoneyRedirectUrl, useSavvyMoneyUrl } from './hooks';
export { useSelectSavvyMoneyUrlByView } from './selectors';
export { actions, savvyMoneyAdapter } from './slice';
