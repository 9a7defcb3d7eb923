import { useState } from 'react';
import { useLibrary } from '../../provider/useLibrary';
import { type Action, createRecordReader, type RunProps, useStoredRequest } from '../../requests';
import { URLS } from '../../requests/undocumentedAddresses';
import { type DirectDepositEnrollment, directDepositEnrollmentForm } from './form';

const API = {
  createLinkToken: (): Action => ({ url: URLS.directDepositToken, options: { method: 'POST', payload: {} } }),
  createEnrollmentDocument: (enrollment: DirectDepositEnrollment): Action => ({
    url: URLS.directDepositDocument,
    options: {
      method: 'POST',
      payload: {
        account_id: enrollment.accountId,
        employer: enrollment.employer,
        allocation_method: enrollment.allocationMethod,
        value_percent: enrollment.valuePercent,
        value_cents: enrollment.valueCents,
      },
    },
  }),
};

const readToken = createRecordReader<{ token: string }>({ token: 'text' });
const readDocument = createRecordReader<{ data?: string }>({ 'data?': 'text' });

/** What a caller adds to a request, whose reply has been checked. */
type Callbacks<Reply> = Pick<RunProps, 'messaging' | 'onError'> & { onData(reply: Reply): void };

/** The member's filled-in form. It keeps its values while they move between the screens. */
export function useDirectDepositManualForm() {
  return { form: directDepositEnrollmentForm.useForm() };
}

/** Asks for the token with which Pinwheel lets the member in. */
export function useGetDirectDepositSSOToken() {
  const { sendAsync } = useStoredRequest({ action: API.createLinkToken });
  return {
    fetchSSOToken: ({ onData, ...callbacks }: Callbacks<{ token: string }>) =>
      sendAsync({ ...callbacks, onData: (reply) => onData(readToken(reply)) }),
  };
}

/** Lets the bank write the form for the employer, as a PDF. `data` is its address. The member also gets it by e-mail. */
export function useGetDirectDepositManualEnrollmentDocument() {
  const { send, loading } = useStoredRequest({ action: API.createEnrollmentDocument });
  return {
    loading,
    fetchManualEnrollmentDocument: (
      enrollment: DirectDepositEnrollment,
      { onData, ...callbacks }: Callbacks<{ data?: string }>,
    ) => send(enrollment, { ...callbacks, onData: (reply) => onData(readDocument(reply)) }),
  };
}

const SHOWN_DIGITS = 4;

/** Hides all but the end of numbers, until the member wants to see them. */
export function useSensitiveDataDisplay() {
  const translations = useLibrary('translations');
  const [isMasked, setIsMasked] = useState(true);
  return {
    toggleMaskedState: () => setIsMasked(!isMasked),
    formatSensitiveData: (value: string) => (isMasked ? `••••${value.slice(-SHOWN_DIGITS)}` : value),
    iconForShowHideButton: isMasked ? 'eye' : 'eye-off',
    labelForShowHideButton: isMasked
      ? translations.getString('direct-deposit-sensitive-data-show', null, 'Show numbers')
      : translations.getString('direct-deposit-sensitive-data-hide', null, 'Hide numbers'),
  };
}
