export type { Action, RequestOptions } from './action';
export { assertHasAnyField } from './assertHasAnyField';
export {
  type ClockReading,
  getClockReading,
  getMsSince,
  getRequestSigningTime,
  getServerTime,
  updateServerTime,
} from './bankTime';
export { createRecordReader } from './createRecordReader';
export {
  type ApiError,
  apiExceptionErrorCode,
  GENERIC_API_ERROR,
  getApiError,
  getMemberFacingText,
  getServerErrorText,
  getServerMessage,
  type ParsedErrorResponse,
  parseErrorResponse,
  parseFormError,
  parseFormErrorResponse,
} from './errorBodies';
export {
  type ErrorHandler,
  isReauthenticationCancelled,
  ReauthenticationError,
  registerErrorHandlerHook,
  useErrorHandling,
} from './errorHandlers';
export { fetchBody } from './fetchBody';
export { findAddedEntry } from './findAddedEntry';
export { attachWarningsToRunProps, createIdempotencyKey } from './idempotency';
export { findInList, type ListPage, readListPage } from './listPage';
export { matchesSentValues } from './matchesSentValues';
export type { Network, Reply } from './network';
export { notNull } from './notNull';
export { paramsToQuery } from './queryText';
export {
  findResponseError,
  getErrorResponse,
  isOutcomeUnknown,
  NotExecutedError,
  ResponseError,
} from './ResponseError';
export { usePrefetch } from './requestCache';
export { combineRunProps, type Messaging, type RunProps, type SendOptions } from './sendOptions';
export { useAppDispatch } from './useAppDispatch';
export { useErrorToast } from './useErrorToast';
export { useManyRequestsWithFeedback } from './useManyRequestsWithFeedback';
export { useParsedErrorToastCallback } from './useParsedErrorToastCallback';
export { REQUEST_STATUS } from './useRequest';
export { useRequestWithFeedback, useRequestWithoutErrorHandling } from './useRequestWithFeedback';
export { useStoredRequest } from './useStoredRequest';
