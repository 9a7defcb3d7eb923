export { ApiHttpClass, apiHttpClient } from './ApiHttpClass';
export { customFetch, FailedReplyError } from './customFetch';
export { OtsTokenError } from './describeHttpError';
export { fetchHttpClient } from './fetchHttpClient';
