export { ApiHttpClass, apiHttpClient, type ClientOptions } from './ApiHttpClass';
export { customFetch, FailedReplyError } from './customFetch';
export { OtsTokenError } from './explainFailure';
export { fetchHttpClient } from './fetchHttpClient';
