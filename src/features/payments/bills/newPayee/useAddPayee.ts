/*
 * Sends the request for a new payee on behalf of both payee forms. A reply leads to `choose` with
 * the new id, and a failure to `onError`; both come from the helper that is shared with the form
 * for members.
 */
import { logFirebaseEvent } from '@/analytics';
import { type NewPayee, useAddPayeeRequest, useListPayeesRequest } from '@/hooks/billPay/billPayRequests';
import { useL10n } from '@/l10n';
import type { DrawerScreenProps } from '@/ui/drawers';
import { useHandleAddedReceiver } from '../../useHandleAddedReceiver';

/** Returns a function that adds a payee from a drawer screen, and then selects the new payee. */
export function useAddPayee({ emit, close }: Pick<DrawerScreenProps, 'emit' | 'close'>) {
  const { t } = useL10n();
  const { send, loading } = useAddPayeeRequest();
  const { send: fetchPayees } = useListPayeesRequest();
  // There are two texts because a lost reply doesn't prove that the payee wasn't added.
  const texts = {
    error: t('new-payee-toast-error', 'Could not add payee'),
    unknown: t('new-payee-toast-unknown', 'This payee may have been added. Please check your payees.'),
  };
  const { choose, onError } = useHandleAddedReceiver({ emit, close }, texts, fetchPayees);
  const add = (payee: NewPayee) =>
    send(payee, {
      onError,
      messaging: { toast: { success: t('new-payee-toast-success', 'Payee added') } },
      // The id exists only in the reply, so the payee can't be selected any earlier.
      onData: (reply) => choose(reply.payee.id),
      onSuccess: () => logFirebaseEvent('add_payee', `${payee.type} payee`),
    });
  return { add, loading };
}
