export { type ACHCompanyRecord, actions } from './slice';
