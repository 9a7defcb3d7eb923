export { ApiHttpClass, apiHttpClient } from './ApiHttpClass';
export { customFetch, FailedReplyError } from './customFetch';
export { OtsTokenError } from './explainFailure';
export { fetchHttpClient } from './fetchHttpClient';
