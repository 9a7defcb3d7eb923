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

/** Callbacks for a request. `onData` receives the validated response. */
type Callbacks<Reply> = Pick<RunProps, 'messaging' | 'onError'> & { onData(reply: Reply): void };

/** Returns the enrollment form, which keeps its values between screens. */
export function useDirectDepositManualForm() {
  return { form: directDepositEnrollmentForm.useForm() };
}

/** Loads the token that signs the member in to Pinwheel. */
export function useGetDirectDepositSSOToken() {
  const { sendAsync } = useStoredRequest({ action: API.createLinkToken });
  return {
    fetchSSOToken: ({ onData, ...callbacks }: Callbacks<{ token: string }>) =>
      sendAsync({ ...callbacks, onData: (reply) => onData(readToken(reply)) }),
  };
}

/** Requests the employer's form. `data` is the URL of the PDF, which the member also gets by e-mail. */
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

/** Masks numbers except for their last four digits, until the member reveals them. */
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
