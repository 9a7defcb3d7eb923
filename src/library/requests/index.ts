export type { Action, RequestOptions } from './action';
export { countMsSince, learnBankTime, type Moment, readBankTime, readMoment, readSigningTime } from './bankTime';
export { createRecordReader } from './createRecordReader';
export {
  type ApiError,
  apiExceptionErrorCode,
  describeRefusal,
  GENERIC_API_ERROR,
  getApiError,
  getServerWords,
  isForMembers,
  type ParsedErrorResponse,
  parseErrorResponse,
  parseFormError,
  parseFormErrorResponse,
} from './errorBodies';
export {
  type ErrorHandler,
  hasLeftConfirmation,
  registerErrorHandlerHook,
  UnconfirmedIdentityError,
  useErrorHandling,
} from './errorHandlers';
export { fetchBody } from './fetchBody';
export { findAdded } from './findAdded';
export { attachWarningsToRunProps, createIdempotencyKey } from './idempotency';
export { isAsSent } from './isAsSent';
export { findListed, type ListPage, readListPage } from './listPage';
export type { Network, Reply } from './network';
export { notNull } from './notNull';
export { paramsToQuery } from './queryText';
export { findFailedReply, findResponseError, isAnswerLost, NotDoneError, ResponseError } from './ResponseError';
export { useSendAhead } from './requestCache';
export { requireContent } from './requireContent';
export { combineRunProps, type Messaging, type RunProps, type SendOptions } from './sendOptions';
export { useAppDispatch } from './useAppDispatch';
export { useFailureNotice } from './useFailureNotice';
export { useManyRequestsWithFeedback } from './useManyRequestsWithFeedback';
export { useParsedErrorToastCallback } from './useParsedErrorToastCallback';
export { REQUEST_STATUS } from './useRequest';
export { useRequestWithFeedback, useRequestWithoutErrorHandling } from './useRequestWithFeedback';
export { useStoredRequest } from './useStoredRequest';
