import type { UnknownAction } from '@reduxjs/toolkit';
import { act, screen, userEvent, waitFor, within } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AppState } from 'react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { tap } from 'testing/tap';
import { waitOneSecond } from 'testing/waitOneSecond';
import { entities } from '@/library';
import { DualApprovalsScreen } from './DualApprovalsScreen';
import { WireDetailScreen } from './details/WireDetailScreen';

const bank = setupPracticeBank();

const openApprovals = (member: string, given: UnknownAction[] = []) =>
  openScreen('DualApprovalsScreen', DualApprovalsScreen, undefined, {
    member,
    institution: { features: { dual_approval: true, mobile_ach_dual_approvals: true } },
    given,
  });

const MILL = {
  id: 'recipient-mill',
  name: 'Winooski Mill',
  ach_destination: { account_number: '7700481516', routing_number: '011600033' },
};
const PRINTER = { id: 'recipient-printer', name: 'Addison Printing' };
const given = [entities.recipients.actions.setMany([MILL, PRINTER])];

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
const waits = (name: RegExp) => screen.queryAllByRole('button', { name }).length > 0;

test('a member decides on what colleagues have asked for, and not on their own payments', async () => {
  await openApprovals('bruno');
  expect(await screen.findByRole('button', { name: /Kingdom Timber.*You/ })).toBeOnTheScreen();
  expect(screen.getAllByRole('button', { name: /^Approve/ })).toHaveLength(1);
  await press('Approve: $2,400.00, Wire to Addison Saw Works');
  expect(await screen.findByText('Payment approved. The submitter has been notified.')).toBeOnTheScreen();
  await waitFor(() => expect(waits(/Addison Saw Works/)).toBe(false));
  expect(await bank.requests('approval_requests/approval-saws')).toMatchObject([{ method: 'POST' }]);
  // The money has left its account.
  await waitFor(async () => expect(await bank.requests('accounts/?force_update=true')).toHaveLength(1));
});

test('a payment no longer waits though the bank says nothing but that it is done', async () => {
  await openApprovals('bruno');
  await screen.findByRole('button', { name: /^Approve/ });
  const answered = { uuid: 'approval-saws', responder: { id: 'member-bruno' }, wire: { id: 'wire-saws' } };
  await bank.disturb({ path: 'approval_requests/approval-saws', answer: { status: 200, body: {} } });
  await bank.disturb({
    path: 'responded_approval_requests',
    answer: { status: 200, body: { approval_requests: [answered] } },
  });
  await press(/^Approve/);
  await waitFor(() => expect(waits(/Addison Saw Works/)).toBe(false));
});

test('a second tap decides nothing on the payment that has moved under the finger', async () => {
  await openApprovals('carl');
  await screen.findByRole('button', { name: /^Approve.*Kingdom Timber/ });
  const tapFirst = () => tap(screen.getAllByRole('button', { name: /^Approve/ })[0]);
  const decisions = async () => (await bank.requests()).filter(({ path }) => /^\/?approval_requests\/./.test(path));
  await waitOneSecond();
  await tapFirst();
  await waitFor(() => expect(screen.getAllByRole('button', { name: /^Approve/ })).toHaveLength(2));
  await tapFirst();
  await waitOneSecond();
  expect(await decisions()).toHaveLength(1);
  await tapFirst();
  await waitFor(async () => expect(await decisions()).toHaveLength(2));
});

test('of two answers in the same moment only the first is sent', async () => {
  await openApprovals('bruno');
  const approve = await screen.findByRole('button', { name: /^Approve/ });
  const reject = screen.getByRole('button', { name: /^Reject/ });
  await act(async () => {
    reject.props.onClick?.();
    approve.props.onClick?.();
  });
  expect(await screen.findByText('Payment rejected. The submitter has been notified.')).toBeOnTheScreen();
  expect(await bank.requests('approval_requests/approval-saws')).toMatchObject([{ body: { action: 'reject' } }]);
});

test('whoever may only look finds nothing to decide', async () => {
  await openApprovals('vera');
  expect(await screen.findByRole('button', { name: /Kingdom Timber/ })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /^Approve/ })).toBeNull();
});

test.each([
  ['awaiting_approval', 1],
  ['processed', 0],
])(
  'before the request for its approval has come, a wire that is %s tells whether it waits for one',
  async (state, count) => {
    const route = { params: { transaction: { id: 'wire', created_at: '2026-03-05T12:00:00Z', state } } };
    const page = { route, close() {}, emit() {} } as unknown as ComponentProps<typeof WireDetailScreen>;
    await openScreen('DualApprovalsScreen', () => <WireDetailScreen {...page} />, undefined, { member: 'bruno' });
    expect(screen.queryAllByText('One-time payment that processes upon approval')).toHaveLength(count);
  },
);

test('while the bank has not answered, nobody reads that nothing waits', async () => {
  await bank.disturb({ path: 'approval_requests/', answer: { status: 500 } });
  await openApprovals('bruno');
  expect(await screen.findByText(/^We cannot load your approvals/)).toBeOnTheScreen();
  expect(screen.queryAllByText(/\(0\)/)).toEqual([]);
});

test('requests that are known without their wires are no empty page, nor decided by a second tap on its notice', async () => {
  const wire = { id: 'wire', from_account: 'birch-operating' };
  const request = { uuid: 'approval', requester: { id: 'member-carl' }, wire };
  const approval_requests = [{ ...request, wire: { ...wire, beneficiary_name: 'Kingdom Timber', amount: 500 } }];
  const path = 'approval_requests/';
  await bank.disturb({ path, answer: { status: 500 } });
  await bank.disturb({ path, answer: { status: 200, body: { approval_requests } } });
  await openApprovals('bruno', [
    entities.dualApprovals.actions.receive({ approval_requests: [request] }),
    entities.wires.actions.receive('birch-operating', { wires: [] }),
  ]);
  const notice = await screen.findByText(/^We cannot load your approvals/);
  await userEvent.press(notice);
  await tap(await screen.findByRole('button', { name: /^Approve.*Kingdom Timber/ }));
  await waitOneSecond();
  expect(await bank.requests('approval_requests/approval')).toEqual([]);
});

test.each([
  ['a payment that is missing takes none of the others with it, and is missed', ['Old Mill'], 1],
  ['where all payments are known, a list that could not be had anew says nothing', [], 0],
])('%s', async (_name, missing, count) => {
  const approval_requests = ['Kingdom Timber', 'Old Mill'].map((name) => {
    const wire = { id: name, from_account: name, beneficiary_name: name, amount: 500 };
    return { uuid: name, requester: { id: 'member-carl' }, wire };
  });
  await bank.disturb({ path: 'approval_requests/', answer: { status: 500 } });
  await openApprovals('bruno', [
    entities.dualApprovals.actions.receive({ approval_requests }),
    ...missing.map((name) => entities.wires.actions.receive(name, { wires: [] })),
  ]);
  await waitOneSecond();
  expect(screen.getByRole('button', { name: /^Approve.*Kingdom Timber/ })).toBeOnTheScreen();
  expect(screen.queryAllByText(/^We cannot load your approvals/)).toHaveLength(count);
});

test('an open list tells of what a colleague has asked for, and moves no row before the member wants it', async () => {
  const { calls } = jest.mocked(AppState.addEventListener).mockClear().mock;
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests: [] } } });
  await openApprovals('bruno');
  await screen.findByText('No approvals pending.');
  for (const [, listener] of calls) {
    listener('background');
    listener('active');
  }
  expect(await screen.findByText('A colleague has asked for another approval.')).toBeOnTheScreen();
  await waitOneSecond();
  expect(waits(/Addison Saw Works/)).toBe(false);
  await userEvent.press(screen.getByRole('link', { name: 'Show' }));
  expect(waits(/Addison Saw Works/)).toBe(true);
});

const WIRE = { id: 'wire', beneficiary_name: 'Kingdom Timber', amount: 500 };
const ACH = { id: 'ach', institution_account: 'birch-operating', amount: 500 };
const ACH_ELSEWHERE = 'ACH payments are waiting for approval. You can find them in online banking.';

test.each<[string, waiting: object[], texts: string[]]>([
  ['wires', [{ wire: WIRE }], ['Pending approvals (1)', 'Kingdom Timber']],
  ['ACH payments', [{ ach_payment: ACH }], ['Pending approvals', 'No wires pending.', ACH_ELSEWHERE]],
  [
    'wires beside planned ACH payments',
    [{ wire: WIRE }, { scheduled_ach_payment: ACH }],
    ['Pending approvals (1)', 'Kingdom Timber', ACH_ELSEWHERE],
  ],
  ['nothing', [], ['Pending approvals']],
])('where only wires are approved on the phone, %s waiting', async (_name, waiting, texts) => {
  const approval_requests = waiting.map((payment, index) => ({ uuid: `${index}`, ...payment }));
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests } } });
  await openScreen('DualApprovalsScreen', DualApprovalsScreen, undefined, { member: 'bruno' });
  const known = /^(Pending approvals.*|No wires pending\.|ACH payments are.*|Kingdom Timber)$/;
  await waitFor(() => expect(screen.getAllByText(known).map(({ props }) => props.children)).toEqual(texts));
});

test('where only wires are approved, an empty section says that no approvals are pending', async () => {
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests: [] } } });
  await openScreen('DualApprovalsScreen', DualApprovalsScreen, undefined, { member: 'bruno' });
  await userEvent.press(await screen.findByText('Pending approvals'));
  expect(await screen.findByText('No approvals pending.')).toBeOnTheScreen();
});

test('what has waited for too long says so, and nobody can approve it any more', async () => {
  const wire = { id: 'wire', beneficiary_name: 'Kingdom Timber', amount: 500, state: 'approval_expired' };
  const approval_requests = [{ uuid: 'approval', requester: { id: 'member-carl' }, wire }];
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests } } });
  await openApprovals('bruno');
  expect(await screen.findByRole('button', { name: /Kingdom Timber.*Expired/ })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /^Approve/ })).toBeNull();
});

test('what a colleague has taken back waits no longer, once the bank has said what does', async () => {
  const [requester, wire] = [{ id: 'member-carl' }, { id: 'wire-old', beneficiary_name: 'Old Mill', amount: 500 }];
  const approval_requests = [{ uuid: 'approval-old', requester, wire }];
  await openApprovals('bruno', [entities.dualApprovals.actions.receive({ approval_requests })]);
  expect(await screen.findByRole('button', { name: /^Approve.*Addison Saw Works/ })).toBeOnTheScreen();
  await waitFor(() => expect(waits(/Old Mill/)).toBe(false));
});

test('what may be on another page of the list still waits', async () => {
  const [requester, wire] = [{ id: 'member-carl' }, { id: 'wire-old', beneficiary_name: 'Old Mill', amount: 500 }];
  const answer = { status: 200, body: { approval_requests: [{ uuid: 'new', requester }], meta: { total: 2 } } };
  await bank.disturb({ path: 'approval_requests/', answer });
  const approval_requests = [{ uuid: 'approval-old', requester, wire }];
  const { store } = await openApprovals('bruno', [entities.dualApprovals.actions.receive({ approval_requests })]);
  await waitFor(() => expect(store.getState().dualApprovals.byId).toHaveProperty('new'));
  expect(waits(/Old Mill/)).toBe(true);
});

test.each([
  ['a refusal', { answer: { status: 400, body: { errors: [], warnings: [] } } }, 'Could not approve payment.', true],
  ['a lost answer', { connection: 'cut' }, /^This payment may have been approved/, false],
] as const)('after %s the list tells what the bank has made of it', async (_name, fault, message, isPending) => {
  await openApprovals('carl');
  await press(/^\$.*Kingdom Timber/);
  expect(await screen.findByText('Invoice 2217 paid in full')).toBeOnTheScreen();
  await bank.disturb({ path: 'approval_requests/approval-timber', ...fault });
  const page = within(screen.getByTestId('drawer-modal'));
  await userEvent.press(page.getByRole('button', { name: 'Approve' }));
  expect(await screen.findByText(message)).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText('Invoice 2217 paid in full')).toBeNull());
  await waitFor(() => expect(waits(/Kingdom Timber/)).toBe(isPending));
});

test('the decision that works takes away what was said of earlier ones on that payment, and of no other', async () => {
  await openApprovals('carl', given);
  const doubts = () => screen.queryAllByText(/^This payment may have been approved/);
  for (const [id, name] of [
    ['approval-mill', /^Approve: \$312\.50/],
    ['approval-timber', /^Approve.*Kingdom Timber/],
  ] as const) {
    await bank.disturb({ path: `approval_requests/${id}`, method: 'POST', answer: { status: 500 } });
    await press(name);
    await waitFor(() => expect(doubts()).toHaveLength(id === 'approval-mill' ? 1 : 2));
  }
  await press(/^Reject: \$312\.50/);
  expect(await screen.findByText(/^Payment rejected/)).toBeOnTheScreen();
  expect(doubts()).toHaveLength(1);
});

const MILL_PATH = 'approval_requests/approval-mill';
const approveMill = () => press(/^Approve: \$312\.50/);

/** The bank's next answers, after a colleague has changed the account of the mill. */
const changeAccount = (account_number: string, times = 1) => {
  const results = [PRINTER, { ...MILL, ach_destination: { ...MILL.ach_destination, account_number } }];
  return bank.disturb({ path: 'recipients/', times, answer: { status: 200, body: { results } } });
};

test('an ACH payment to a changed account is approved once the approver has read the new one', async () => {
  await openApprovals('carl', given);
  await changeAccount('5512009', 4);
  // The check of this payment stores the new account as well.
  await press(/^Approve.*Addison Printing/);
  await waitFor(() => expect(waits(/Addison Printing/)).toBe(false));
  await waitOneSecond();
  await approveMill();
  expect(await screen.findByText(/^Somebody else has just changed.*Winooski Mill.*5512009/s)).toBeOnTheScreen();
  await approveMill();
  await waitOneSecond();
  expect(await bank.requests(MILL_PATH)).toEqual([]);
  await approveMill();
  await waitFor(() => expect(screen.queryByText(/^Somebody else has just changed/)).toBeNull());
  expect(await bank.requests(MILL_PATH)).toHaveLength(1);
});

test('a drawer whose payment goes to a changed account stays open and shows the new one', async () => {
  await openApprovals('carl', given);
  await press(/^\$312\.50/);
  const drawer = within(await screen.findByTestId('drawer-modal'));
  await waitFor(async () => expect(await bank.requests('recipients/')).not.toEqual([]));
  await waitOneSecond();
  await changeAccount('5512009');
  await userEvent.press(drawer.getByRole('button', { name: 'Approve' }));
  expect(await drawer.findByText('Account number: 5512009')).toBeOnTheScreen();
  expect(await bank.requests(MILL_PATH)).toEqual([]);
});

test.each([
  ['approves without the right to see recipients', 403, {}, /^Payment approved/, 1],
  ['sends nothing while the recipient cannot be checked', 500, {}, /^We could not check the recipient’s account/, 0],
  ['is asked again if the bank does not list the recipient', 200, { results: [] }, /^We cannot show you who gets/, 0],
])('an approver %s', async (_name, status, body, message, count) => {
  await bank.disturb({ path: 'recipients/', times: 2, answer: { status, body } });
  await openApprovals('carl');
  await approveMill();
  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(await bank.requests(MILL_PATH)).toHaveLength(count);
});

test('an approval fetches the recipient that a colleague has just added, and names them', async () => {
  await openApprovals('carl');
  expect(await screen.findByRole('button', { name: /^Approve.*ACH to Winooski Mill/ })).toBeOnTheScreen();
});

test('a rating is asked for above the payment that was approved, and not above the next one', async () => {
  const approve = () =>
    userEvent.press(within(screen.getByTestId('drawer-modal')).getByRole('button', { name: 'Approve' }));
  await openApprovals('carl');
  await press(/^\$.*Kingdom Timber/);
  await bank.disturb({ path: 'approval_requests/approval-timber', delayMs: 2500 });
  await approve();
  await press('Close drawer');
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  await press(/^\$312\.50/);
  expect(await screen.findByText(/^Payment approved/, {}, { timeout: 5000 })).toBeOnTheScreen();
  expect(screen.queryByText(/rating this app/)).toBeNull();
  await approve();
  expect(await screen.findByText(/rating this app/)).toBeOnTheScreen();
});
