import { logFirebaseEvent } from '@/analytics';
import { type NewPayee, useAddPayeeRequest } from '@/hooks/billPay/billPayRequests';
import type { DrawerScreenProps } from '@/ui/drawers';
import { useTellAdded } from '../../useTellAdded';

/** Adds a payee from a page of a drawer, which closes when the bank has answered. */
export function useAddPayee({ emit, close }: Pick<DrawerScreenProps, 'emit' | 'close'>) {
  const { send, loading } = useAddPayeeRequest();
  const { choose, ...callbacks } = useTellAdded({ emit, close }, 'Could not add payee');
  const add = (payee: NewPayee) =>
    send(payee, {
      ...callbacks,
      messaging: { toast: { success: 'Payee added' } },
      onData: (reply) => choose(reply.payee.id),
      onSuccess: () => logFirebaseEvent('add_payee', `${payee.type} payee`),
    });
  return { add, loading };
}
