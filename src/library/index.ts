export {
  useFetchInstitution,
  useInstitution,
  useInstitutionHelpers,
  useVAFItems,
} from './entities/institution/hooks';
export type { InstitutionRecord, VAFApp } from './entities/institution/institution';
export { selectInstitution, selectVAFItems } from './entities/institution/selectors';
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
export type { AddressRecord, PermissionGrant, PhoneRecord, UserRecord } from './entities/user/user';
export { createDeepEqualSelector } from './memo/createDeepEqualSelector';
export { keepEqual } from './memo/keepEqual';
export { useObjectMemo } from './memo/useObjectMemo';
export { useReferenceTo } from './memo/useReferenceTo';
export { ComposeProviders } from './provider/ComposeProviders';
export { LibraryProvider } from './provider/LibraryProvider';
export { nativePlatform, PLATFORM } from './provider/platform';
export type { Action, RequestOptions } from './requests/action';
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
