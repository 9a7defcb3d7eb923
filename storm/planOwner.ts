import { act, cleanup, fireEvent, screen } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { createTestStore, setInstitution, signIn } from 'testing/renderApp';
import { ScheduledTransferDetailsScreen } from '@/features/scheduled/details/ScheduledTransferDetailsScreen';
import type { Cents } from '@/library';
import { selectToastList, actions as toastsActions } from '@/store/slices/toasts';
import { fetchAccounts } from '@/store/thunks/fetches';
import { sendSigned } from '@/store/thunks/sendSigned';
import type { RunningBank } from '../practice-bank/startBank';
import { advanceToMidnight, writeLine } from './clock';
import { until, wait } from './phone';
import type { PlanKind, Planned } from './planKinds';
import { createDisturbance, type Random } from './weather';

/** Number of amounts reserved for one scheduled payment: the original, those set by another phone, and the member's. */
export const VERSIONS = 10;

/** Maximum number of attempts to change or delete a scheduled payment. */
const PATIENCE = 6;

const SCREEN = 'ScheduledTransferDetail';

/** Time after a toast until a screen that closes automatically has closed. */
const GLANCE_MS = 80;

const isOf = (first: Cents, amount: Cents) => amount >= first && amount < first + VERSIONS;

/** Result of changing or deleting a scheduled payment, as shown to the member. */
export interface PlanStory {
  first: Cents;
  isRepeated: boolean;
  ending: 'changed' | 'deleted' | 'gone' | 'given up';
  /** Number of payments that the bank had made when the member stopped. */
  paid: number;
  faults: string[];
  /** Chronological log for debugging. */
  history: string[];
}

/** Simulates a member who changes or deletes scheduled payments, while another phone does the same. */
export async function createPlanOwner(kind: PlanKind, bank: RunningBank, random: Random) {
  const chance = (odds: number) => random() < odds;
  const store = createTestStore();
  const otherPhone = createTestStore();
  const stay = () => signIn(store, kind.member);
  await stay();
  const features = { edit_scheduled_transfers: true, internal_transfers: true, 'merlow.ACHPayment_permission': '*' };
  setInstitution(store, { features });
  await store.dispatch(fetchAccounts());

  /** Returns the times at which a scheduled payment was made. */
  const readPayments = async (first: Cents) =>
    (await bank.bookings(kind.account))
      .filter(({ amount }) => isOf(first, -amount))
      .map(({ created_at }) => Date.parse(created_at));

  /** Triggers the simulated failures that no request has used, so that they don't affect the next payment. */
  async function clearUp(): Promise<void> {
    for (let complaints = await bank.complaints(); complaints.length > 0; complaints = await bank.complaints()) {
      const url = complaints[0]?.split(' ').at(-1) ?? '';
      const methods = kind.change ? ['PUT', 'DELETE'] : ['DELETE'];
      const requests = methods.map((method) => ({ url, options: { method, payload: { id: 'none' } } }));
      await Promise.allSettled(requests.map((request) => store.dispatch(sendSigned(request))));
    }
  }

  async function deal(first: Cents): Promise<PlanStory> {
    const isRepeated = chance(0.5);
    const wantsDeletion = !kind.change || chance(0.4);
    /** Amount that the member enters. If undefined, the member changes the memo instead. */
    const typed = chance(0.5) ? first + VERSIONS - 1 : undefined;
    const faults: string[] = [];
    const history: string[] = [];
    const note = (event: string) => history.push(writeLine(event));
    /** Current amount at the bank. `seen` is what the screen last showed to the member. */
    let latest = first;
    const seen = { amount: first, paid: 0 };

    const countPaid = async () => (await readPayments(first)).length;
    const find = async (phone = store) => (await kind.fetch(phone)).find(({ amount }) => isOf(first, Number(amount)));
    const look = async () => Object.assign(seen, { amount: latest, paid: await countPaid() });
    const press = (label: RegExp) => act(async () => fireEvent.press(screen.getByText(label)));

    async function open(): Promise<Planned | undefined> {
      await cleanup();
      const planned = await find();
      if (planned) {
        await look();
        const surroundings = { store, below: ['Account' as const] };
        await openScreen(SCREEN, ScheduledTransferDetailsScreen as never, kind.show(planned) as never, surroundings);
      }
      return planned;
    }

    async function changeElsewhere(): Promise<void> {
      await signIn(otherPhone, kind.member);
      const found = await find(otherPhone);
      if (found && kind.change && latest < first + VERSIONS - 2 && chance(0.9)) {
        latest += 1;
        note(`another phone changes it to ${latest}`);
        await otherPhone.dispatch(sendSigned(kind.change({ ...found, amount: latest })));
      } else if (found) {
        note('another phone deletes it');
        await otherPhone.dispatch(sendSigned(kind.remove(found.id))).catch(() => {});
      }
    }

    /** Simulates events between opening the screen and pressing the button. */
    async function letTimePass({ id }: Planned): Promise<void> {
      await clearUp();
      if (chance(0.15)) {
        advanceToMidnight(-1000);
        note('the day is over');
        await stay();
      } else if (chance(0.2)) {
        await changeElsewhere();
      }
      if (kind.isStored && chance(0.2)) {
        await act(async () => kind.fetch(store));
        // The details now show changes from the other phone. The edit form doesn't, so saving it must show an error.
        await (wantsDeletion && look());
      }
      const disturbance = chance(0.5) && createDisturbance(random);
      if (disturbance) {
        note(`weather: ${JSON.stringify(disturbance)}`);
        await bank.disturb({ path: kind.getPath(id), method: wantsDeletion ? 'DELETE' : 'PUT', ...disturbance });
      }
    }

    async function ask(): Promise<string> {
      store.dispatch(toastsActions.closeAll());
      if (wantsDeletion) {
        await press(/^Delete/);
        await press(/^Yes, delete$/);
      } else {
        await press(/^Save changes$/);
      }
      const told = await until('to hear of a plan', () => selectToastList(store.getState())[0]?.message);
      await act(() => wait(GLANCE_MS));
      return told;
    }

    async function fillIn(): Promise<void> {
      const [label, text] = typed ? ['Amount', `$${(typed / 100).toFixed(2)}`] : ['Memo', `Plan ${first}`];
      await act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
    }

    async function tryUntilTold(): Promise<PlanStory['ending']> {
      let planned = await open();
      for (let tries = 0; tries < PATIENCE && planned; tries += 1) {
        await (wantsDeletion || fillIn());
        await letTimePass(planned);
        if (!screen.queryByText(wantsDeletion ? /^Delete/ : 'Save changes')) {
          // The app has removed the button, because the scheduled payment no longer exists.
          return 'gone';
        }
        const told = await ask();
        note(
          `the member ${wantsDeletion ? 'deletes it' : `changes it to ${typed ?? seen.amount}`} and hears "${told}"`,
        );
        const isDone = /(Transfer|Payment|successfully) deleted\.?$|updated\.$/.test(told);
        if (isDone && seen.amount !== latest) {
          faults.push(`"${told}" of ${latest}, which nobody saw`);
        }
        if (isDone && wantsDeletion) {
          faults.push(...((await countPaid()) > seen.paid ? [`"${told}" of money that has left`] : []));
          return 'deleted';
        }
        if (isDone) {
          const amount = (await find())?.amount;
          faults.push(...(amount === (typed ?? latest) ? [] : [`"${told}" with ${amount}, not ${typed ?? latest}`]));
          return 'changed';
        }
        if (/in the meantime/.test(told)) {
          await look();
        }
        // If the bank can't find the payment, the member looks for it in the list.
        if (navigation.getCurrentRoute()?.name !== SCREEN || /no such/.test(told)) {
          planned = await open();
        }
      }
      return planned ? 'given up' : 'gone';
    }

    note(`${first} is planned${isRepeated ? ' for every week' : ''}`);
    await kind.plan(first, isRepeated, bank);
    const ending = await tryUntilTold();
    await cleanup();
    return { first, isRepeated, ending, paid: await countPaid(), faults, history };
  }

  return { deal, stay, clearUp, readPayments, refresh: () => kind.fetch(store) };
}
