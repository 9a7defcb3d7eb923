import { type ApiError, GENERIC_API_ERROR } from '@/library';

/**
 * Returns the message for a failed sign-in. It doesn't reveal that an account is disabled, because anyone can try to
 * sign in.
 */
export function getSignInErrorText({ id, message }: ApiError): string {
  return id === 'user_disabled' ? GENERIC_API_ERROR.message : message;
}
