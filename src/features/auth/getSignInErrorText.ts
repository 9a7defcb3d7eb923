import { type ApiError, GENERIC_API_ERROR } from '@/library';

/** What the member reads. While nobody is signed in, nobody is told either that an access has been ended. */
export function getSignInErrorText({ id, message }: ApiError): string {
  return id === 'user_disabled' ? GENERIC_API_ERROR.message : message;
}
