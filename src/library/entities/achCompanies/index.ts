export { selectAll, useACHCompany, useFetchACHCompanies } from './hooks';
export { type ACHCompanyRecord, actions, adapter } from './slice';
