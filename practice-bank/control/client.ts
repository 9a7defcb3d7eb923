import type { Cents } from '@/library';
import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import type { AccountBooks, Booking } from '../areas/accounts/ledger.ts';
import type { MadeTransfer } from '../areas/transfers/records.ts';
import type { Disturbance } from './disturbances.ts';
import type { LoggedRequest } from './requestLog.ts';
import type { Arrival } from './routes.ts';

/** Returns functions with which tests control a running practice bank. */
export function connectToControl(bankUrl: string) {
  const read = async (name: string) => (await fetch(`${bankUrl}/control/${name}`)).json();
  const post = (name: string, body: object) => {
    const headers = { 'content-type': 'application/json' };
    return fetch(`${bankUrl}/control/${name}`, { method: 'POST', headers, body: JSON.stringify(body) });
  };
  return {
    /** Makes the bank delay, replace or drop its next responses to matching requests. */
    async disturb(disturbance: Disturbance): Promise<void> {
      await post('disturbances', disturbance);
    },
    /** Releases all requests held by `isHeld`, and stops holding new ones. */
    async goOn(): Promise<void> {
      await post('going_on', {});
    },
    /** Makes later responses omit optional fields, and swap strings and numbers in ids and amounts. */
    async speakLess(): Promise<void> {
      await post('few_words', {});
    },
    /** Makes all later responses change the order of their lists and fields. */
    async changeOrder(): Promise<void> {
      await post('new_order', {});
    },
    /** Books a transaction. The default is a coffee purchase from Ada's checking account. */
    async book(arrival: Arrival = {}): Promise<void> {
      const reply = await post('transactions', arrival);
      if (!reply.ok) {
        throw new Error(await reply.text());
      }
    },
    /** Makes a bill payment recur weekly, as members can on the site of the bill-pay service. */
    async repeatBill(id: string): Promise<void> {
      await post(`bills/${id}/weekly`, {});
    },
    /** Sets the bank's clock, and makes the scheduled transfers that are due by then. */
    async setClock(now: Date): Promise<void> {
      await post('clock', { now: now.toISOString() });
    },
    /** Changes the institution's feature flags for members who sign in afterwards. */
    async setFeatures(features: Record<string, unknown>): Promise<void> {
      await post('features', features);
    },
    /** Changes fields of the institution record that signed-in members receive. */
    async describeInstitution(changes: object): Promise<void> {
      await post('institution', changes);
    },
    /** Returns the totals of the ledger. It is balanced if `held` equals `received` and `faulty` is empty. */
    books: (): Promise<AccountBooks> => read('books'),
    /** Returns the completed transfers, oldest first. */
    transfers: (): Promise<MadeTransfer[]> => read('transfers'),
    /** Returns the amounts of the member's payments, including scheduled payments and those that await approval. */
    payments: (memberId: string): Promise<Cents[]> => read(`payments/${memberId}`),
    /** Returns the first photo of each check and bill that the member submitted. */
    photographs: (memberId: string): Promise<string[]> => read(`photographs/${memberId}`),
    /** Returns the account's transactions, oldest first. */
    bookings: (accountId: string): Promise<Pick<Booking, 'amount' | 'created_at'>[]> => read(`bookings/${accountId}`),
    /** Returns Ada's scheduled transfers, including expired ones. */
    plans: (): Promise<ScheduledTransfer[]> => read('plans'),
    /** Returns the requests that the bank received, oldest first, or only those to `path`. */
    async requests(path?: string): Promise<LoggedRequest[]> {
      const log: LoggedRequest[] = await read('requests');
      return path === undefined ? log : log.filter((request) => request.path === path);
    },
    /** Returns errors that a test could miss: unknown URLs, exceptions in the bank, and unused simulated faults. */
    complaints: (): Promise<string[]> => read('complaints'),
  };
}
