import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { expectPaymentToast, navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import type { ScreenParameters } from '@/hooks/navigation/routes';
import { SudoContext } from '@/hooks/session/SudoContext';
import type { AppStore } from '@/store/setupStore';
import { fetchAccounts } from '@/store/thunks/fetches';
import { AccountSelect } from './accounts/AccountSelect';
import { TransferFundsDetails } from './details/TransferFundsDetails';
import { TransferReview } from './review/TransferReview';

const bank = setupPracticeBank();

/** Runs once the member has said who they are, whenever that is. */
let confirm: (() => void) | undefined;
const sudo: ContextType<typeof SudoContext> = {
  prompting: false,
  establishSudo: async () => {},
  handleCallback:
    (action) =>
    (...given) => {
      confirm = () => action(...given);
    },
};

beforeEach(() => {
  confirm = undefined;
});

async function openFlow(params: ScreenParameters['TransferFundsHome'], features: Record<string, boolean> = {}) {
  const { store } = await openScreen('TransferFundsHome', AccountSelect, params, {
    member: 'ada',
    institution: { ach_allows_push: true, features: { ach: true, ...features } },
    given: [fetchAccounts()],
    below: ['BottomTabNavigator'],
    screens: { TransferFundsDetails, TransferFundsReview: TransferReview },
    wrapper: ({ children }) => <SudoContext value={sudo}>{children}</SudoContext>,
  });
  await waitFor(() => expect(store.getState().limits.data).toHaveProperty('fednow_send'));
  return store;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const typeAmount = (amount: string) => fireEvent.changeText(screen.getByTestId('loan-amount-input'), amount);
const reach = (name: string) => waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe(name));

const CHECKING = { id: 'ada-checking' };
const SAVINGS = { id: 'ada-savings' };
const MORTGAGE = { id: 'ada-mortgage' };
const ELSEWHERE = { id: 'ada-champlain' };

const WITH_LOANS = { enable_loans_in_transfer_flow: true };

test.each<[string, ScreenParameters['TransferFundsHome'], features: Record<string, boolean>, filledIn: string[]]>([
  ['the account from which the member came', { fromAccount: CHECKING }, {}, ['Everyday Checking - 3817']],
  ['no account that cannot pay', { fromAccount: { id: 'ada-certificate' } }, {}, []],
  ['no loan', { toAccount: MORTGAGE }, {}, []],
  ['a loan where that is allowed', { toAccount: MORTGAGE }, WITH_LOANS, ['Home Mortgage - 0046']],
])('the first step fills in %s', async (_name, params, features, filledIn) => {
  await openFlow(params, features);
  const accounts = screen.queryAllByText(/ - \d{4}$/).map(({ props }) => props.children.replace(/\s+/g, ' '));
  expect(accounts).toEqual(filledIn);
});

test('more than may go to another bank goes no further', async () => {
  await openFlow({ fromAccount: CHECKING, toAccount: ELSEWHERE });
  await typeAmount('$5,000.01');
  await press('Continue');
  expect(
    await screen.findByText('Transfer exceeds your available balance or remaining transfer limits.'),
  ).toBeOnTheScreen();
  await typeAmount('$5,000.00');
  await press('Continue');
  await reach('TransferFundsDetails');
});

test('more than may go at once takes its time', async () => {
  await openFlow({ fromAccount: CHECKING, toAccount: ELSEWHERE }, { fednow_send: true });
  await typeAmount('$1,000.01');
  await press('Continue');
  const choose = async (speed: RegExp) => fireEvent.press(await screen.findByRole('radio', { name: speed }));
  await choose(/instantly/);
  await press('Continue');
  expect(await screen.findByText(/^Transfer exceeds/)).toBeOnTheScreen();
  expect(confirm).toBeUndefined();
  await choose(/business days/);
  await waitFor(() => expect(screen.queryByText(/^Transfer exceeds/)).toBeNull());
  await press('Continue');
  await waitFor(() => expect(confirm).toBeDefined());
});

test('whoever has gone back before it is known who they are sees no review', async () => {
  await openFlow({ fromAccount: CHECKING, toAccount: ELSEWHERE });
  await typeAmount('$19.99');
  await press('Continue');
  await reach('TransferFundsDetails');
  await press('Continue');
  await waitFor(() => expect(confirm).toBeDefined());
  await act(async () => navigation.goBack());
  await act(async () => confirm?.());
  expect(navigation.getCurrentRoute()?.name).toBe('TransferFundsHome');
});

describe('on the review', () => {
  /** The receipt is there, and so is everything that is fetched anew with it. */
  async function receives(store: AppStore) {
    expect(await screen.findByText('Transfer receipt')).toBeOnTheScreen();
    await waitFor(() => expect(store.getState().limits.data).toHaveProperty('wire'));
  }

  async function openReview() {
    const store = await openFlow({ fromAccount: CHECKING, toAccount: SAVINGS });
    await typeAmount('$19.99');
    await press('Continue');
    await reach('TransferFundsDetails');
    await press('Continue');
    await reach('TransferFundsReview');
    return store;
  }

  test('two presses send one transfer, and nobody leaves before its receipt', async () => {
    const store = await openReview();
    await bank.disturb({ path: 'transfers/', isHeld: true });
    const { onClick } = screen.getByRole('button', { name: 'Send money' }).props;
    await act(async () => {
      onClick();
      onClick();
    });
    await act(async () => navigation.goBack());
    expect(navigation.getCurrentRoute()?.name).toBe('TransferFundsReview');
    await bank.goOn();
    await receives(store);
    expect(await act(() => bank.transfers())).toHaveLength(1);

    // The phone's own way back tells the drawer nothing.
    await act(async () => navigation.goBack());
    await reach('BottomTabNavigator');
    expect(store.getState().transfers.transferState).toBeUndefined();
  });

  test('a refusal lets the member try again, under a new key', async () => {
    const store = await openReview();
    const body = { errors: [{ code: 'closed', description: 'We are closed.' }], warnings: [] };
    await bank.disturb({ path: 'transfers/', answer: { status: 400, body } });
    await press('Send money');
    expect(await screen.findByText('We are closed.')).toBeOnTheScreen();
    await press('Send money');
    await receives(store);
    const keys = (await act(() => bank.requests('transfers/'))).map(({ headers }) => headers['idempotency-key']);
    expect(new Set(keys).size).toBe(2);
  });

  test('a confirmed warning shows again after the question about an earlier payment was cancelled', async () => {
    const store = await openReview();
    await bank.disturb({ path: 'transfers/', connection: 'cut' });
    await press('Send money');
    await screen.findByText(/may have already been posted/);
    await act(async () => navigation.goBack());
    await press('Continue');
    await reach('TransferFundsReview');

    const warning = { code: 'unusual', description: 'This is an unusual amount.' };
    await bank.disturb({ path: 'transfers/', answer: { status: 400, body: { errors: [], warnings: [warning] } } });
    await press('Send money');
    await expectPaymentToast('Yes, I am trying again');
    await screen.findByText(warning.description);
    await press('Send money');
    await screen.findByText(/look for it in your account first/);
    expect(screen.queryByText(warning.description)).toBeNull();
    await press('Cancel');
    expect(await screen.findByText(warning.description)).toBeOnTheScreen();

    await press('Send money');
    await expectPaymentToast('Send this payment');
    await receives(store);
    const requests = await act(() => bank.requests('transfers/'));
    expect(requests.at(-1)?.body).toHaveProperty('ignore_warnings', [warning]);
    expect(requests).toHaveLength(3);
  });
});
