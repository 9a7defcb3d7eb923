/*
 * Pairs each editable text field with the hook that sends its update and the rule that validates
 * its text.
 */
import { validation } from '@/ui/forms';
import type { TextFieldType } from '../profileFields';
import { useUpdateEmail, useUpdatePhone, useUpdateUsername } from '../profileRequests';

export function useDrawerInfo(type: TextFieldType) {
  const { emailAddress, phoneNumber, username } = validation.contact;
  // All three hooks run on each render whatever the type, because React needs the same hooks in
  // the same order.
  const kinds = {
    email: { update: useUpdateEmail(), textValidation: emailAddress },
    phone: { update: useUpdatePhone(), textValidation: phoneNumber },
    username: { update: useUpdateUsername(), textValidation: username },
  };
  return kinds[type];
}
