import type { Cents } from '@/library';
import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import type { AccountBooks, Booking } from '../areas/accounts/ledger.ts';
import type { MadeTransfer } from '../areas/transfers/records.ts';
import type { Disturbance } from './disturbances.ts';
import type { LoggedRequest } from './requestLog.ts';
import type { Arrival } from './routes.ts';

/** Talks to a running bank's control address. */
export function connectToControl(bankUrl: string) {
  const read = async (name: string) => (await fetch(`${bankUrl}/control/${name}`)).json();
  const post = (name: string, body: object) => {
    const headers = { 'content-type': 'application/json' };
    return fetch(`${bankUrl}/control/${name}`, { method: 'POST', headers, body: JSON.stringify(body) });
  };
  return {
    /** Makes the bank misbehave, at once and for as many requests as the disturbance says. */
    async disturb(disturbance: Disturbance): Promise<void> {
      await post('disturbances', disturbance);
    },
    /** Lets the bank turn to the requests that it holds, and hold no further ones. */
    async goOn(): Promise<void> {
      await post('going_on', {});
    },
    /** From then on the bank leaves out of its replies whatever isn't needed, and writes ids and amounts in another way. */
    async speakLess(): Promise<void> {
      await post('few_words', {});
    },
    /** From then on the bank lists everything in a new order at each reply. */
    async changeOrder(): Promise<void> {
      await post('new_order', {});
    },
    /** Lets a transaction arrive: a cup of coffee on Ada's account unless told otherwise. */
    async book(arrival: Arrival = {}): Promise<void> {
      const reply = await post('transactions', arrival);
      if (!reply.ok) {
        throw new Error(await reply.text());
      }
    },
    /** Repeats a bill every week, as members can on the site of the bill-pay service. */
    async repeatBill(id: string): Promise<void> {
      await post(`bills/${id}/weekly`, {});
    },
    /** Sets the bank's clock, and lets it do what has become due. */
    async setClock(now: Date): Promise<void> {
      await post('clock', { now: now.toISOString() });
    },
    /** Switches features of the institution, for members who sign in from then on. */
    async setFeatures(features: Record<string, unknown>): Promise<void> {
      await post('features', features);
    },
    /** Changes what the institution says of itself to members. */
    async describeInstitution(changes: object): Promise<void> {
      await post('institution', changes);
    },
    /** No money was made or lost while `held` equals `received` and no account is faulty. */
    books: (): Promise<AccountBooks> => read('books'),
    /** The transfers that were carried out, in their order. */
    transfers: (): Promise<MadeTransfer[]> => read('transfers'),
    /** The amounts of all that a member has paid, planned, asked for, stopped or approved, in cents. */
    payments: (memberId: string): Promise<Cents[]> => read(`payments/${memberId}`),
    /** The first photographs of the checks and bills that a member has handed in. */
    photographs: (memberId: string): Promise<string[]> => read(`photographs/${memberId}`),
    /** What has moved on an account, the oldest first. */
    bookings: (accountId: string): Promise<Pick<Booking, 'amount' | 'created_at'>[]> => read(`bookings/${accountId}`),
    /** What Ada has planned, and what has come to its end. */
    plans: (): Promise<ScheduledTransfer[]> => read('plans'),
    /** The requests that reached the bank, in their order; those to one path when it is given. */
    async requests(path?: string): Promise<LoggedRequest[]> {
      const log: LoggedRequest[] = await read('requests');
      return path === undefined ? log : log.filter((request) => request.path === path);
    },
    /** What went wrong without an answer telling it: unknown addresses, faults of the bank, disturbances in vain. */
    complaints: (): Promise<string[]> => read('complaints'),
  };
}
