export { createBootstrap } from './bootstraps/createBootstrap';
export * as entities from './entities';
export { type AccountsReply, API as accountsAPI, type ExternalAccountForm } from './entities/accounts/api';
export {
  type AccountGroup,
  type AccountSort,
  createGroups,
  DEFAULT_SORT,
  filterAccounts,
  filterAndGroupAccounts,
  type GroupedAccountsMap,
  groupAccounts,
  isGroupedAccountsArray,
  isGroupedAccountsMap,
  SORT_BY,
  SORT_ORDER,
  sortAccountGroups,
} from './entities/accounts/groups';
export {
  useAccount,
  useAccounts,
  useBAccount,
  useFetchAccountSorting,
  useFetchAccounts,
  useValidTransferDestinations,
  useValidTransferSources,
} from './entities/accounts/hooks';
export {
  isLoan,
  outputBAccount,
  outputBAccount2,
  selectAccountIdWithCertainty,
  selectAccountNumber,
  selectAccountSorting,
  selectAccounts,
  selectAccountsById,
  selectAllAccounts,
  selectBAccount,
  selectBAccount2,
  selectBAccounts,
  selectDirectDepositEligibleAccountGroups,
  selectGroupedInternalLoanPaymentSources,
  selectGroupedLoanAccounts,
  selectGroupedLoanAccountsPayableByCard,
  selectInternalAccounts,
  selectLoansPayableByCard,
  selectMinimumPayment,
  selectMinPaymentDueDate,
  selectOneAccount,
  selectPayableLoanAccounts,
  selectSourceForInternalLoanPayments,
  selectVerifiedAccounts,
} from './entities/accounts/selectors';
export { accountSortingActions, accountsActions } from './entities/accounts/slice';
export { getValidTransferDestinations, getValidTransferSources } from './entities/accounts/transferPartners';
export { DEFAULT_STATE } from './entities/defaultState';
export { dualApprovalsActions } from './entities/dualApprovals/slice';
export {
  hasBusinessPermission,
  hasDualApprovalPermission,
  hasPermission,
  PERMISSION,
} from './entities/features/businessPermissions';
export {
  doesFeatureEqual,
  type FeatureQuery,
  type Features,
  featureEnabled,
  featureEquals,
  isFeatureDisabled,
  isFeatureEnabled,
  type MenuItem,
  type MenuItemProps,
} from './entities/features/features';
export {
  useBusinessFeature,
  useBusinessPermissions,
  useFeature,
  useNestedMenu,
  useTopMenu,
} from './entities/features/hooks';
export {
  selectEndToEndTest,
  selectFeatureEnabled,
  selectFeatureEquals,
  selectFeatures,
  selectGAFeatures,
  selectNestedMenuWithName,
  selectTopMenu,
} from './entities/features/selectors';
export { endToEndTestActions } from './entities/features/slice';
export { actions as fedwireTemplatesActions } from './entities/fedwireTemplates/slice';
export {
  useFetchInstitution,
  useInstitution,
  useInstitutionHelpers,
  useVAFItems,
} from './entities/institution/hooks';
export { type InstitutionRecord, readInstitution, type VAFApp } from './entities/institution/institution';
export type { BottomBarItem, MobileNavigation, MoreBlock, MoreItem } from './entities/institution/mobileNavigation';
export { selectInstitution, selectVAFItems } from './entities/institution/selectors';
export * as limits from './entities/limits';
export {
  actions as recipientsActions,
  hasNoPaymentDetails,
  isAchRecipient,
  isWireRecipient,
} from './entities/recipients/slice';
export { mapById, removeRecords, storeRecords } from './entities/recordsById';
export { type LibraryState, reducers, setupStore } from './entities/store';
export {
  useCurrentUserFullName,
  useFetchUser,
  useIsACHDualApprovalRequired,
  useIsBusinessUser,
  useIsDualApprovalRequired,
  useUser,
} from './entities/user/hooks';
export {
  achDualApprovalRequired,
  businessPermissions,
  dualApprovalRequired,
  isBusinessUser,
  selectUser,
} from './entities/user/selectors';
export { userActions } from './entities/user/slice';
export {
  type AddressRecord,
  type PermissionGrant,
  type PhoneRecord,
  readAddress,
  readPermissionGrant,
  readUser,
  type UserRecord,
} from './entities/user/user';
export { wiresActions } from './entities/wires/slice';
export type { WireRecipientRecord, WireRecord } from './entities/wires/wire';
export { createForm } from './forms/createForm';
export { createFormState, type FieldPath, type FieldValue, type FormState } from './forms/formState';
export { type Form, useFormReader } from './forms/useFormReader';
export { ApiHttpClass, apiHttpClient, type ClientOptions } from './http/ApiHttpClass';
export { customFetch, FailedReplyError } from './http/customFetch';
export { OtsTokenError } from './http/explainFailure';
export { fetchHttpClient } from './http/fetchHttpClient';
export { createDeepEqualSelector } from './memo/createDeepEqualSelector';
export { keepEqual } from './memo/keepEqual';
export { useDeepEqualEffect } from './memo/useDeepEqualEffect';
export { useDeepEqualMemo } from './memo/useDeepEqualMemo';
export { useObjectMemo } from './memo/useObjectMemo';
export { usePrevious } from './memo/usePrevious';
export { useReferenceTo } from './memo/useReferenceTo';
export { Account, type HeadlineItem } from './models/Account';
export {
  type AccountBalances,
  type AccountRecord,
  AccountType,
  type MetadataEntry,
  ProductType,
  readAccount,
} from './models/AccountRecord';
export { Address } from './models/Address';
export type { AccountDetailRow, AccountFormatters } from './models/accountDetails';
export { Balances } from './models/Balances';
export { formatNumber } from './models/formatNumber';
export { calculateLoanPayoff, type LoanPayoff } from './models/loanPayoff';
export { Organization, type OrganizationRecord } from './models/Organization';
export { OrganizationUser, type OrganizationUserRecord, type OrganizationUserStatus } from './models/OrganizationUser';
export { Payee, type PayeeRecord, readPayee } from './models/Payee';
export { ALL, MODEL_STR, MODEL_STR_NAMES, OPERATION_FOR_ACCESS_LEVEL, ROLE_NAMES } from './models/permissions';
export { ACCOUNT_PRODUCT_GROUP, type AccountGroupName, PRODUCT_GROUPS } from './models/productGroups';
export { type AccessLevel, Role, type RoleRecord } from './models/Role';
export { readRule, TransferSchedule } from './models/TransferSchedule';
export { User, type UserFields } from './models/User';
export * as modules from './modules';
export * from './modules';
export { ComposeProviders } from './provider/ComposeProviders';
export { LibraryProvider } from './provider/LibraryProvider';
export { nativePlatform, PLATFORM } from './provider/platform';
export type { Action, RequestOptions } from './requests/action';
export { createRecordReader } from './requests/createRecordReader';
export {
  type ApiError,
  apiExceptionErrorCode,
  GENERIC_API_ERROR,
  getApiError,
  type ParsedErrorResponse,
  parseErrorResponse,
  parseFormError,
  parseFormErrorResponse,
} from './requests/errorBodies';
export {
  type ErrorHandler,
  type ErrorHandlerHook,
  registerErrorHandlerHook,
  useErrorHandling,
} from './requests/errorHandlers';
export { attachWarningsToRunProps, createIdempotencyKey } from './requests/idempotency';
export type { Network, Reply } from './requests/network';
export { notNull } from './requests/notNull';
export { paramsToQuery } from './requests/queryText';
export { findFailedReply, findResponseError, ResponseError } from './requests/ResponseError';
export { readRecord } from './requests/readRecord';
export { combineRunProps, type Messaging, type SendOptions } from './requests/sendOptions';
export { useAppDispatch } from './requests/useAppDispatch';
export { useManyRequestsWithFeedback } from './requests/useManyRequestsWithFeedback';
export { useParsedErrorToastCallback } from './requests/useParsedErrorToastCallback';
export { REQUEST_STATUS } from './requests/useRequest';
export { useRequestWithFeedback, useRequestWithoutErrorHandling } from './requests/useRequestWithFeedback';
export {
  DepositInsurer,
  LanguagePreferenceType,
  SpecialtyOwnershipStakeholderRole,
  SpecialtyOwnershipStructureType,
  TaxIdType,
  TrustType,
} from './utils/accountOpening';
export { utils } from './utils/applicationUtils';
export { RESERVED_BANKING_WORD_LIST } from './utils/bankingWords';
export { type DateValue, setDateL10n } from './utils/dates';
export { formatUtils } from './utils/formatUtils';
export { masks } from './utils/masks';
export { miscUtils } from './utils/miscUtils';
export {
  type Cents,
  cents,
  centsToDollars,
  currencyToCents,
  type Dollars,
  dollars,
  dollarsToCents,
  sanitizeTextCurrency,
  zeroCents,
  zeroDollars,
} from './utils/money';
export { phoneFormatter } from './utils/phoneNumbers';
export { formatAddress, PO_BOX_REGEX } from './utils/postalAddresses';
export { getInForm } from './utils/records';
export {
  FREQUENCIES,
  generateFrequencyString,
  generateRecurrenceRuleString,
  getTotalCountFromRecurrenceString,
  recurrence,
  TransferFrequency,
} from './utils/recurrence';
export { TemplateSetting } from './utils/TemplateSetting';
