/*
 * Lets tests steer and inspect a running bank over HTTP. The GET routes return current state,
 * while the POST routes change it or call the functions in `Control`. The arrays in `Control` are
 * shared with the hooks and handlers that use them, so they must be changed in place, not
 * replaced.
 */
import type { FastifyInstance } from 'fastify';
import type { NewBooking } from '../areas/accounts/ledger.ts';
import { createBillPay } from '../areas/billPay/records.ts';
import type { Bank } from '../bank.ts';
import { createDisturbance, type Disturbance, type Disturbances } from './disturbances.ts';
import { getReceivedPhotos, listPayments } from './payments.ts';
import type { LoggedRequest } from './requestLog.ts';

/** The state and functions behind the `/control` routes, which tests call. */
export interface Control {
  /**
   * The order matters: a request takes the first entry that matches it and isn't used up.
   */
  disturbances: Disturbances;
  log: LoggedRequest[];
  complaints: string[];
  speakLess(): void;
  changeOrder(): void;
}

/** A transaction that a test books. `accountId` defaults to Ada's checking account. */
export type Arrival = Partial<Omit<NewBooking, 'at'>> & { accountId?: string };

export function serveControl(
  server: FastifyInstance,
  { disturbances, log, complaints, speakLess, changeOrder }: Control,
  bank: Bank,
): void {
  server.get('/control/requests', async () => log);
  // Unused disturbances are worked out at each call and not stored, so a test should ask after its
  // last request. An entry disappears once a request has matched it.
  server.get('/control/complaints', async () => [
    ...complaints,
    ...disturbances.filter(({ struck }) => struck === 0).map(({ path }) => `was never asked for ${path}`),
  ]);
  server.post<{ Body: Disturbance }>('/control/disturbances', async ({ body }, reply) => {
    // Adds the counter and the promise that the request's JSON can't contain.
    disturbances.push(createDisturbance(body));
    return reply.code(204).send();
  });
  server.post('/control/going_on', async (_request, reply) => {
    // The promises stay resolved, so later requests that match these disturbances aren't held
    // either, and a second call changes nothing. A disturbance added afterwards has its own
    // promise and can hold requests again.
    for (const { goOn } of disturbances) {
      goOn();
    }
    return reply.code(204).send();
  });
  // No route turns this mode or the new order off again, so both last as long as the server does.
  server.post('/control/few_words', async (_request, reply) => {
    speakLess();
    return reply.code(204).send();
  });
  server.post('/control/new_order', async (_request, reply) => {
    changeOrder();
    return reply.code(204).send();
  });
  server.post<{ Body: { now: string } }>('/control/clock', async ({ body }, reply) => {
    // The clock has to be set first, so that transfers that become due by the new time are carried
    // out.
    bank.clock.set(new Date(body.now));
    bank.transfers.carryOutDue();
    return reply.code(204).send();
  });
  server.post<{ Body: object }>('/control/features', async ({ body }, reply) => {
    const { privateRecord } = bank.institution;
    // Flags that the body doesn't name keep their values, and unset features count as empty. The
    // old object isn't changed, so code that still holds it sees the earlier flags.
    privateRecord.features = Object.assign({}, privateRecord.features, body);
    return reply.code(204).send();
  });
  server.post<{ Body: object }>('/control/institution', async ({ body }, reply) => {
    // The merge is shallow: a nested object in the body, such as `features`, replaces the old one
    // completely.
    Object.assign(bank.institution.privateRecord, body);
    return reply.code(204).send();
  });
  server.get('/control/books', async () => bank.accounts.sumUp());
  server.get('/control/transfers', async () => bank.transfers.made);
  server.get<{ Params: { member: string } }>('/control/payments/:member', async ({ params }) =>
    listPayments(bank, params.member),
  );
  server.get<{ Params: { member: string } }>('/control/photographs/:member', async ({ params }) =>
    getReceivedPhotos(bank, params.member),
  );
  server.get<{ Params: { account: string } }>('/control/bookings/:account', async ({ params }) =>
    bank.accounts.get(params.account)?.bookings.map(({ amount, created_at }) => ({ amount, created_at })),
  );
  server.post<{ Params: { id: string } }>('/control/bills/:id/weekly', async ({ params }, reply) => {
    const bill = bank
      .records(createBillPay)
      .payments.listAll()
      .find(({ id }) => id === params.id);
    // With an unknown id, the rule goes to a throwaway object, and the response is still 204.
    Object.assign(bill ?? {}, { recurring_rule: 'RRULE:FREQ=WEEKLY' });
    return reply.code(204).send();
  });
  server.get('/control/plans', async () => bank.transfers.findScheduled('member-ada'));
  server.post<{ Body?: Arrival }>('/control/transactions', async ({ body = {} }, reply) => {
    const { accountId = 'ada-checking', ...booking } = body;
    const account = bank.accounts.get(accountId);
    // The test's fields come last and replace the defaults one by one: `{ amount: 1000 }` books
    // 1000 cents, still as Corner Coffee. The text of the 404 becomes the message of the error
    // that the client's `book` throws.
    return account
      ? bank.accounts.book(account, {
          amount: -435,
          description: 'Corner Coffee',
          category: 'Dining',
          source: 'card_purchase',
          ...booking,
        })
      : reply.code(404).send(`There is no account ${accountId}.`);
  });
}
