export { actions, type UserAlertRecord, userAlertEntityAdapter } from './slice';
