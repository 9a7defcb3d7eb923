import { createTestStore, signIn } from 'testing/renderApp';
import type { Action } from '@/library';
import { findFailedReply } from '@/library/requests/ResponseError';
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

const otherPhone = createTestStore();

/** Asks the bank from another phone, in whose weather there is nothing wrong. */
export async function askAs<Reply>(member: string, action: Action): Promise<Reply> {
  try {
    await signIn(otherPhone, member);
    return await otherPhone.dispatch(sendSigned<Reply>(action));
  } catch (error) {
    if (findFailedReply(error)) {
      throw error;
    }
    // On a busy machine an answer may come too late, and a person tries again.
    return askAs(member, action);
  }
}
