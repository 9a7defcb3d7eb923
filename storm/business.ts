import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { createTestStore, signIn } from 'testing/renderApp';
import { useToasts } from '@/hooks/useToasts';
import type { Action } from '@/library';
import { getErrorResponse } from '@/library/requests/ResponseError';
import type { RootState } from '@/store/reducers';
import { selectToastList } from '@/store/slices/toasts';
import { sendSigned } from '@/store/thunks/sendSigned';

/** Defaults for payments that Carl makes on behalf of his business. */
export const businessPayments = { member: 'carl', toldBy: 'amount', readReceipt: () => undefined } as const;

export const BUSINESS_ACCOUNT = 'birch-operating';

/** Recipient of the ACH payments. */
export const MILL = {
  id: 'recipient-mill',
  name: 'Winooski Mill',
  ach_destination: { account_number: '7700481516', routing_number: '011600033' },
};

/** Error of the recipient check, which runs before the payment is sent. */
export const UNCHECKED = /^We could not check the recipient’s account/;

/** Retries a payment if the recipient check failed, such as on a busy machine. */
export function useRepeatUnchecked(send: () => void, isSending: boolean): void {
  const { clearAllToasts } = useToasts();
  const isUnchecked = useSelector((state: RootState) =>
    selectToastList(state).some(({ message }) => UNCHECKED.test(message)),
  );
  useEffect(() => {
    if (isUnchecked && !isSending) {
      clearAllToasts();
      send();
    }
  });
}

const otherPhone = createTestStore();

/** Sends a request as `member` from another phone, without simulated failures. */
export async function askAs<Reply>(member: string, action: Action): Promise<Reply> {
  try {
    await signIn(otherPhone, member);
    return await otherPhone.dispatch(sendSigned<Reply>(action));
  } catch (error) {
    if (getErrorResponse(error)) {
      throw error;
    }
    // Without a response, the request probably timed out on a busy machine, so it is sent again.
    return askAs(member, action);
  }
}
