import { act } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { API, type TransferValues } from '@/hooks/scheduledTransfers/api';
import {
  useDeleteTransferRequest,
  useEditScheduledTransferRequest,
  useFetchScheduledTransfers,
} from '@/hooks/scheduledTransfers/scheduledTransferRequests';
import { actions, type ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import { selectToastList, actions as toastsActions } from '@/store/slices/toasts';
import { sendSigned } from '@/store/thunks/sendSigned';
import { days } from '@/ui/drawers';
import { installClock, leapToMidnight } from './clock';
import { STORM_PAYMENTS, STORM_SEED } from './storm';
import { createRandom, forecastPlan } from './weather';

/** How many planned transfers are changed for each payment of the other storms. */
const SHARE = 0.1;

const DAY_MS = 24 * 60 * 60 * 1000;

/** What the books must hold after the member has read this. Any one of the amounts may have moved, but only one. */
function expectBookings(message: string, before: number, after: number): number[][] {
  if (/deleted\.$/.test(message)) {
    return [[]];
  }
  return /updated\.$/.test(message) ? [[after]] : [[], [before], [after]];
}

const bank = setupPracticeBank();

test('plans that run while they are edited', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  installClock();
  const random = createRandom(STORM_SEED);
  const store = createTestStore();
  await signIn(store);
  const faults: string[] = [];
  const wishes: { memo: string; message: string; allowed: number[][] }[] = [];

  for (let number = 1; number <= STORM_PAYMENTS * SHARE; number += 1) {
    const values: TransferValues = {
      amount: Math.ceil(random() * 50),
      sourceAccountId: 'ada-checking',
      destinationAccountId: 'ada-household',
      displayFrequency: 'Once',
      date: days.tomorrow(),
      memo: `Plan ${number}`,
    };
    const reply = await store.dispatch(sendSigned<{ scheduled_transfers: ScheduledTransfer }>(API.submit(values)));
    const { id } = reply.scheduled_transfers;
    store.dispatch(actions.updateOne(reply.scheduled_transfers));
    const { result, unmount } = await renderAppHook(
      () => ({
        all: useFetchScheduledTransfers(),
        edit: useEditScheduledTransferRequest(id),
        remove: useDeleteTransferRequest(),
      }),
      store,
    );
    const after = values.amount + 100;
    const isDeletion = random() < 0.5;
    let message = '';
    for (let tries = 0; tries < 5 && !/deleted\.$|updated\.$|made\.$/.test(message); tries += 1) {
      if (random() < 0.3) {
        leapToMidnight(-1000);
        await signIn(store);
      }
      const disturbance = forecastPlan(random);
      if (disturbance) {
        await bank.disturb({ path: 'transfers/scheduled', method: isDeletion ? 'DELETE' : 'PUT', ...disturbance });
      }
      store.dispatch(toastsActions.closeAll());
      await act(
        () =>
          new Promise<void>((onFinally) => {
            if (isDeletion) {
              result.current.remove.send(id, { onFinally });
            } else {
              result.current.edit.send({ ...values, amount: after, isScheduleKept: true }, { onFinally });
            }
          }),
      );
      message = selectToastList(store.getState())[0]?.message ?? '';
    }
    await unmount();
    wishes.push({ memo: values.memo ?? '', message, allowed: expectBookings(message, values.amount, after) });
  }

  leapToMidnight(-DAY_MS);
  await bank.setClock(new Date());
  const transfers = await bank.transfers();
  for (const { memo, message, allowed } of wishes) {
    const booked = transfers.filter((transfer) => transfer.memo === memo).map(({ amount }) => amount);
    if (!message || !allowed.some((amounts) => String(amounts) === String(booked))) {
      faults.push(`${memo}: "${message}", booked ${booked}`);
    }
  }
  // A change that was never sent leaves its weather behind, and a day has passed since the last sign-in.
  await signIn(store);
  for (let count = 0; count < STORM_PAYMENTS && (await bank.complaints()).length > 0; count += 1) {
    const requests = ['PUT', 'DELETE'].map((method) => ({
      url: 'transfers/scheduled',
      options: { method, payload: { id: 'none' } },
    }));
    await Promise.allSettled(requests.map((request) => store.dispatch(sendSigned(request))));
  }
  process.stdout.write(`\nplans, seed ${STORM_SEED}\n  changed: ${wishes.length}\n  told untruly: ${faults.length}\n`);
  expect(faults).toEqual([]);
});
