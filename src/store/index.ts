export { defaultApiOptions, fetchApi } from '@/api/fetchApi';
export { getSignedHeaders } from '@/api/signature';
export { userAgent } from '@/api/userAgent';
export { encryptedStorage } from './encryptedStorage';
export * as ActionCreators from './older/actionCreators';
export * from './older/selectors';
export { Reducers } from './reducers';
export * as Actions from './thunks';
export { sendFetchError } from './thunks/sendFetchError';
