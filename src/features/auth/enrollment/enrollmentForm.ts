import type { Translate } from '@/l10n';
import { formatUtils, type InstitutionRecord } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { toDateString } from '@/ui/drawers/calendar/days';

export interface EnrollForm {
  userCategory?: 'personal' | 'business';
  primaryAccountNumber?: string;
  tin?: string;
  /** An empty string until the date is complete. */
  dob?: Date | '';
  ein?: string;
  username?: string;
  email?: string;
  emailConfirm?: string;
  password?: string;
  /** Warnings from the previous response. The server ignores them if they are sent back. */
  ignoreWarnings?: unknown[];
}

/** False if members sign in with their e-mail address. */
export const hasUsernames = buildConfiguration.AUTHENTICATION_USERNAME !== 'false';

/** Returns undefined if the member has to choose between the two account types. */
export function getOnlyCategory({ business_banking, personal_banking }: NonNullable<InstitutionRecord['features']>) {
  return business_banking ? (personal_banking ? undefined : 'business') : 'personal';
}

export function validateEmailConfirm({ email = '', emailConfirm = '' }: EnrollForm, t: Translate): string | undefined {
  if (!emailConfirm) {
    return t('enroll-error-email-missing', 'Must enter email');
  }
  return email && email.trim() !== emailConfirm.trim()
    ? t('enroll-error-email-mismatch', 'Email address confirmation must match')
    : undefined;
}

export function toEnrollment(form: EnrollForm) {
  const entries = Object.entries(form).map(([field, value]) => [formatUtils.camelToSnake(field), value]);
  return {
    ...Object.fromEntries(entries),
    // The day as it was typed, regardless of the device's time zone.
    dob: form.dob && toDateString(form.dob),
    // The sign-in screen trims the username, so a space that the keyboard has appended would prevent the sign-in.
    username: (hasUsernames ? form.username : form.email)?.trim(),
    accepted_terms_of_service: true,
  };
}
