export { Account } from './Account';
export {
  type AccountBalances,
  type AccountRecord,
  AccountType,
  type MetadataEntry,
  ProductType,
  readAccount,
} from './AccountRecord';
export { Address } from './Address';
export type { AccountFormatters } from './accountDetails';
export { Balances } from './Balances';
export { formatNumber } from './formatNumber';
export { calculateLoanPayoff, canCalculatePayoff, type LoanPayoff } from './loanPayoff';
export { Organization, type OrganizationRecord } from './Organization';
export { OrganizationUser, type OrganizationUserRecord, type OrganizationUserStatus } from './OrganizationUser';
export { Payee, type PayeeRecord, readPayee } from './Payee';
export { ALL, MODEL_STR, MODEL_STR_NAMES, OPERATION_FOR_ACCESS_LEVEL, ROLE_NAMES } from './permissions';
export { ACCOUNT_PRODUCT_GROUP, type AccountGroupName, PRODUCT_GROUPS } from './productGroups';
export { type AccessLevel, Role, type RoleRecord } from './Role';
export { parseRule, TransferSchedule } from './TransferSchedule';
export { User, type UserFields } from './User';
export { Wire } from './Wire';
