import type { Translate } from '@/l10n';
import { formatUtils, type InstitutionRecord } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { toDateString } from '@/ui/drawers/calendar/days';

export interface EnrollForm {
  userCategory?: 'personal' | 'business';
  primaryAccountNumber?: string;
  tin?: string;
  /** The empty text while it isn't whole. */
  dob?: Date | '';
  ein?: string;
  username?: string;
  email?: string;
  emailConfirm?: string;
  password?: string;
  /** What the server has warned of and would accept all the same. */
  ignoreWarnings?: unknown[];
}

/** Where there are no usernames, members sign in with their e-mail address. */
export const hasUsernames = buildConfiguration.AUTHENTICATION_USERNAME !== 'false';

/** A kind of account that alone is offered needs no choice. */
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

/** The body of the enrolment request. */
export function toEnrollment(form: EnrollForm) {
  const entries = Object.entries(form).map(([field, value]) => [formatUtils.camelToSnake(field), value]);
  return {
    ...Object.fromEntries(entries),
    // The day as it was typed, wherever the phone is.
    dob: form.dob && toDateString(form.dob),
    // The sign-in screen drops the blank that a keyboard adds after a suggestion, so it must not become part of the name.
    username: (hasUsernames ? form.username : form.email)?.trim(),
    accepted_terms_of_service: true,
  };
}
