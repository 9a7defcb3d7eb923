export { actions, savvyMoneyAdapter } from './slice';
