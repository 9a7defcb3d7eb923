import { useState } from 'react';
import { Keyboard } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useToasts } from '@/hooks/useToasts';
import { useBAccount, utils } from '@/library';
import { verifyAccount } from '@/store/thunks';
import { LateReplyError } from '@/store/thunks/sendSigned';
import { useVerifyLabels } from './useVerifyLabels';

const NOT_TYPED_YET = { firstAmount: null, secondAmount: null };

export function useVerifyAccountContainer(accountId: string) {
  const { toastSuccess, toastError } = useVerifyLabels();
  const { throwToast } = useToasts();
  const verify = useThunkCallback(verifyAccount);
  // In dollars, as the inputs give them.
  const [data, setData] = useState<Record<'firstAmount' | 'secondAmount', string | null>>(NOT_TYPED_YET);

  const onSubmit = async () => {
    Keyboard.dismiss();
    const amounts = [data.firstAmount, data.secondAmount].map((amount) => utils.zeroDecimalAmount(amount ?? ''));
    try {
      await verify(accountId, { amounts });
      throwToast({ kind: 'success', message: toastSuccess });
    } catch (error) {
      if (!(error instanceof LateReplyError)) {
        throwToast({ kind: 'error', message: toastError });
      }
    }
    logFirebaseEvent('tap_verify_for_external_account');
  };
  return {
    account: useBAccount(accountId),
    data,
    onChange: (patch: Partial<typeof data>) => setData((current) => ({ ...current, ...patch })),
    onSubmit,
  };
}
