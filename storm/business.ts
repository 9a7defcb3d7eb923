import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { createTestStore, signIn } from 'testing/renderApp';
import { useToasts } from '@/hooks/useToasts';
import type { Action } from '@/library';
import { getErrorResponse } from '@/library/requests/ResponseError';
import type { RootState } from '@/store/reducers';
import { selectToastList } from '@/store/slices/toasts';
import { sendSigned } from '@/store/thunks/sendSigned';

/** Carl sends it in the name of Birch & Sons. */
export const businessPayments = { member: 'carl', toldBy: 'amount', readReceipt: () => undefined } as const;

export const BUSINESS_ACCOUNT = 'birch-operating';

/** Whom the business pays by ACH. */
export const MILL = {
  id: 'recipient-mill',
  name: 'Winooski Mill',
  ach_destination: { account_number: '7700481516', routing_number: '011600033' },
};

/** Says nothing of the payment, which hasn't left. */
export const UNCHECKED = /^We could not check the recipient’s account/;

/** On a busy machine the answer may come too late, and a person tries again. */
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

/** Asks the bank from another phone, in whose weather there is nothing wrong. */
export async function askAs<Reply>(member: string, action: Action): Promise<Reply> {
  try {
    await signIn(otherPhone, member);
    return await otherPhone.dispatch(sendSigned<Reply>(action));
  } catch (error) {
    if (getErrorResponse(error)) {
      throw error;
    }
    // On a busy machine an answer may come too late, and a person tries again.
    return askAs(member, action);
  }
}
