/*
 * Keeps the two typed amounts of one account, submits them and reports the outcome in a toast. The
 * amounts are not reset after a failure, so they can be corrected and sent again.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useVerifyAccount } from '@/hooks/accounts/useVerifyAccount';
import { useToasts } from '@/hooks/useToasts';
import { getServerErrorText, useBAccount } from '@/library';
import { SessionEndedError } from '@/store/thunks/sendSigned';
import { useVerifyLabels } from './useVerifyLabels';

/**
 * `null` marks an input that has not been touched.
 */
const NOT_TYPED_YET = { firstAmount: null, secondAmount: null };

export function useVerifyAccountContainer(accountId: string) {
  const { toastSuccess, toastError } = useVerifyLabels();
  const { throwToast } = useToasts();
  const verify = useVerifyAccount(accountId);
  // In dollars, as strings from the inputs.
  const [data, setData] = useState<Record<'firstAmount' | 'secondAmount', string | null>>(NOT_TYPED_YET);

  // With a shared id, the success toast replaces an earlier error toast.
  const uniqueId = `verification of ${accountId}`;

  const onSubmit = async () => {
    Keyboard.dismiss();
    try {
      await verify(data.firstAmount, data.secondAmount);
      throwToast({ kind: 'success', message: toastSuccess, uniqueId });
    } catch (error) {
      // If the session ended in the meantime, the outcome is dropped silently, so that no toast
      // about the account appears afterwards.
      if (!(error instanceof SessionEndedError)) {
        throwToast({ kind: 'error', message: await getServerErrorText(error, toastError), uniqueId });
      }
    }
    // Runs after success, failure and an ended session alike, once the attempt is over.
    logFirebaseEvent('tap_verify_for_external_account');
  };
  return {
    account: useBAccount(accountId),
    data,
    // Merges into the current state rather than the rendered one, so that two patches in quick
    // succession don't undo each other.
    onChange: (patch: Partial<typeof data>) => setData((current) => ({ ...current, ...patch })),
    onSubmit,
  };
}
