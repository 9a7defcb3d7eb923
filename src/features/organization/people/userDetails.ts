import { isForeignPhoneNumber } from '@/library';
import type { JoinedUser } from './orgUsers';

export interface UserDetailFormValues {
  first_name: string;
  last_name: string;
  email: string;
  phone: string;
}

export const defaultInitialUserDetailFormValues: UserDetailFormValues = {
  first_name: '',
  last_name: '',
  email: '',
  phone: '',
};

/** Returns the digits of a US phone number without its extension. Foreign numbers are returned unchanged. */
export function sanitizeTextPhone(text: string): string {
  if (isForeignPhoneNumber(text)) {
    return text;
  }
  const digits = text.replace(/\D/g, '');
  return digits.slice(0, digits.startsWith('1') ? 11 : 10);
}

/** True if both texts are the same phone number, regardless of format and of the country code 1. */
export function phoneNumberMatches(one: string, other: string): boolean {
  const [local, otherLocal] = [one, other].map((text) => sanitizeTextPhone(text).replace(/^1/, ''));
  return local === otherLocal;
}

export function getUserDetails(user: JoinedUser | null): UserDetailFormValues {
  const { firstName = '', lastName = '', email = '', phone } = user ?? {};
  return { first_name: firstName, last_name: lastName, email, phone: sanitizeTextPhone(phone ?? '') };
}

export type UserInfoChanges = Partial<UserDetailFormValues>;

export function findUserInfoChanges(before: UserDetailFormValues, after: UserDetailFormValues): UserInfoChanges {
  const { phone, ...texts } = after;
  const changes: UserInfoChanges = Object.fromEntries(
    Object.entries(texts).filter(([name, text]) => text !== before[name as keyof typeof texts]),
  );
  return phoneNumberMatches(before.phone, phone) ? changes : { ...changes, phone };
}
