/*
 * Tests the approval screens against a practice bank: a test opens a screen as one member, presses
 * buttons, and checks the texts on the screen or the requests that the bank has received. Faulty
 * or changed answers are set up with `bank.disturb`, and the store is filled with `given` actions.
 * Many of the later tests change a recipient's account, because an approval normally has to wait
 * until the approver has had about a second to see the current account. A wait of one second
 * therefore serves as reading time, or lets a wrongly sent request show up before the check.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { act, screen, userEvent, waitFor, within } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AppState } from 'react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { tap } from 'testing/tap';
import { waitOneSecond } from 'testing/waitOneSecond';
import { entities } from '@/library';
import { actions as toastActions } from '@/store/slices/toasts';
import { DualApprovalsScreen } from './DualApprovalsScreen';
import { WireDetailScreen } from './details/WireDetailScreen';

/**
 * `disturb` replaces the bank's answer for a path, or delays or cuts it. `requests` returns what
 * the application has sent, optionally for one path.
 */
const bank = setupPracticeBank();

/**
 * `mobile_ach_dual_approvals` makes `DualApprovalsScreen` choose the list that includes ACH
 * payments. The tests of the wires-only screen call `openScreen` without these features.
 */
const openApprovals = (member: string, given: UnknownAction[] = []) =>
  openScreen('DualApprovalsScreen', DualApprovalsScreen, undefined, {
    member,
    institution: { features: { dual_approval: true, mobile_ach_dual_approvals: true } },
    given,
  });

/**
 * The account that an approver knows at first. Tests of a changed account replace only
 * `account_number`, so the notice must react to that field alone.
 */
const MILL = {
  id: 'recipient-mill',
  name: 'Winooski Mill',
  ach_destination: { account_number: '7700481516', routing_number: '011600033' },
};
const PRINTER = { id: 'recipient-printer', name: 'Addison Printing' };
/**
 * Puts the recipients into the store from the start, so that a later answer with another account
 * is a change and not the first account known.
 */
const given = [entities.recipients.actions.setMany([MILL, PRINTER])];

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
/**
 * Looks at the screen once, without waiting. If the list has yet to change, the call belongs
 * inside `waitFor`.
 */
const waits = (name: RegExp) => screen.queryAllByRole('button', { name }).length > 0;

test('members can approve payments of colleagues, but not their own', async () => {
  await openApprovals('bruno');
  expect(await screen.findByRole('button', { name: /Kingdom Timber.*You/ })).toBeOnTheScreen();
  // Bruno's own payment is in the list too, so a single "Approve" button proves that his row has
  // none.
  expect(screen.getAllByRole('button', { name: /^Approve/ })).toHaveLength(1);
  await press('Approve: $2,400.00, Wire to Addison Saw Works');
  expect(await screen.findByText('Payment approved. The submitter has been notified.')).toBeOnTheScreen();
  await waitFor(() => expect(waits(/Addison Saw Works/)).toBe(false));
  expect(await bank.requests('approval_requests/approval-saws')).toMatchObject([{ method: 'POST' }]);
  // The payment has changed the balance, so the accounts are fetched again.
  await waitFor(async () => expect(await bank.requests('accounts/?force_update=true')).toHaveLength(1));
});

test('an approved payment disappears from the pending list even if the response is empty', async () => {
  await openApprovals('bruno');
  await screen.findByRole('button', { name: /^Approve/ });
  // The empty answer to the approval doesn't say what became of the payment. The list of responded
  // requests does: it has the same uuid, with Bruno as the responder.
  const answered = { uuid: 'approval-saws', responder: { id: 'member-bruno' }, wire: { id: 'wire-saws' } };
  await bank.disturb({ path: 'approval_requests/approval-saws', answer: { status: 200, body: {} } });
  await bank.disturb({
    path: 'responded_approval_requests',
    answer: { status: 200, body: { approval_requests: [answered] } },
  });
  await press(/^Approve/);
  await waitFor(() => expect(waits(/Addison Saw Works/)).toBe(false));
});

test('a double tap on "Approve" doesn’t approve the payment that moves into the same place', async () => {
  await openApprovals('carl');
  await screen.findByRole('button', { name: /^Approve.*Kingdom Timber/ });
  // Looks up the first button again for each tap, because another payment takes the first place
  // once the approved one is gone.
  const tapFirst = () => tap(screen.getAllByRole('button', { name: /^Approve/ })[0]);
  // Needs at least one character after the slash, so `approval_requests/approval-mill` counts as a
  // decision, but loading the list from `approval_requests/` doesn't.
  const decisions = async () => (await bank.requests()).filter(({ path }) => /^\/?approval_requests\/./.test(path));
  // Taps on a list that has only just appeared are ignored, so the first tap has to wait to be
  // counted.
  await waitOneSecond();
  await tapFirst();
  await waitFor(() => expect(screen.getAllByRole('button', { name: /^Approve/ })).toHaveLength(2));
  // This is the second tap of the double tap. The list has just moved up, so the tap hits the next
  // payment and must have no effect.
  await tapFirst();
  await waitOneSecond();
  expect(await decisions()).toHaveLength(1);
  // The same button works again after the list has stood still for a second, so the protection is
  // only temporary.
  await tapFirst();
  await waitFor(async () => expect(await decisions()).toHaveLength(2));
});

test('only the first decision is sent if "Reject" and "Approve" are pressed simultaneously', async () => {
  await openApprovals('bruno');
  const approve = await screen.findByRole('button', { name: /^Approve/ });
  const reject = screen.getByRole('button', { name: /^Reject/ });
  // Calls both handlers within one `act`, so that the second runs before a render could disable
  // its button. Two calls of `press` would leave time for that render.
  await act(async () => {
    reject.props.onClick?.();
    approve.props.onClick?.();
  });
  expect(await screen.findByText('Payment rejected. The submitter has been notified.')).toBeOnTheScreen();
  // `toMatchObject` also compares the length of arrays, so an additional "approve" request would
  // fail here.
  expect(await bank.requests('approval_requests/approval-saws')).toMatchObject([{ body: { action: 'reject' } }]);
});

test('members with view-only access see pending payments without an "Approve" button', async () => {
  await openApprovals('vera');
  // Waits for the row first. Otherwise the missing "Approve" button could just mean that nothing
  // has loaded yet.
  expect(await screen.findByRole('button', { name: /Kingdom Timber/ })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /^Approve/ })).toBeNull();
});

test.each([
  ['awaiting_approval', 1],
  ['processed', 0],
])(
  'before the approval request has loaded, a wire in state "%s" shows the text "upon approval" %d times',
  async (state, count) => {
    const route = { params: { transaction: { id: 'wire', created_at: '2026-03-05T12:00:00Z', state } } };
    // The cast is needed because this object has only a few of the screen's properties. `close`
    // and `emit` do nothing.
    const page = { route, close() {}, emit() {} } as unknown as ComponentProps<typeof WireDetailScreen>;
    await openScreen('DualApprovalsScreen', () => <WireDetailScreen {...page} />, undefined, { member: 'bruno' });
    // Looks at once instead of waiting, because the text must be right from the state of the wire
    // alone, before the approval request arrives.
    expect(screen.queryAllByText('One-time payment that processes upon approval')).toHaveLength(count);
  },
);

test('if the approvals can’t be loaded, an error message appears, and the title has no count', async () => {
  await bank.disturb({ path: 'approval_requests/', answer: { status: 500 } });
  await openApprovals('bruno');
  expect(await screen.findByText(/^We cannot load your approvals/)).toBeOnTheScreen();
  // A count of 0 would claim that nothing is pending, although the number is unknown after the
  // failure.
  expect(screen.queryAllByText(/\(0\)/)).toEqual([]);
});

test('if the wires can’t be loaded, an error message is shown, and a double tap on it approves nothing', async () => {
  // The store gets this bare wire, with neither a name nor an amount, and an empty list of wires
  // for its account. Only the second answer of the bank has the details needed to show the
  // payment.
  const wire = { id: 'wire', from_account: 'birch-operating' };
  const request = { uuid: 'approval', requester: { id: 'member-carl' }, wire };
  const approval_requests = [{ ...request, wire: { ...wire, beneficiary_name: 'Kingdom Timber', amount: 500 } }];
  const path = 'approval_requests/';
  // The answers are used in this order: the first load fails and shows the notice, and the reload
  // after a press on the notice succeeds.
  await bank.disturb({ path, answer: { status: 500 } });
  await bank.disturb({ path, answer: { status: 200, body: { approval_requests } } });
  await openApprovals('bruno', [
    entities.dualApprovals.actions.receive({ approval_requests: [request] }),
    entities.wires.actions.receive('birch-operating', { wires: [] }),
  ]);
  const notice = await screen.findByText(/^We cannot load your approvals/);
  await userEvent.press(notice);
  // Stands for the second tap on the notice. By then, the list has replaced the notice, and the
  // tap lands on an "Approve" button that has only just appeared.
  await tap(await screen.findByRole('button', { name: /^Approve.*Kingdom Timber/ }));
  await waitOneSecond();
  expect(await bank.requests('approval_requests/approval')).toEqual([]);
});

test.each([
  ['after a failed refresh, an error message is shown if a payment isn’t in the store', ['Old Mill'], 1],
  ['after a failed refresh, no error message is shown if all payments are in the store', [], 0],
])('%s', async (_name, missing, count) => {
  // Each wire has its own account, named like the wire, so that an empty list of wires for "Old
  // Mill" affects that wire and leaves "Kingdom Timber" alone.
  const approval_requests = ['Kingdom Timber', 'Old Mill'].map((name) => {
    const wire = { id: name, from_account: name, beneficiary_name: name, amount: 500 };
    return { uuid: name, requester: { id: 'member-carl' }, wire };
  });
  await bank.disturb({ path: 'approval_requests/', answer: { status: 500 } });
  await openApprovals('bruno', [
    entities.dualApprovals.actions.receive({ approval_requests }),
    ...missing.map((name) => entities.wires.actions.receive(name, { wires: [] })),
  ]);
  // Lets the refresh fail first. Without this wait, the case that expects no message would pass
  // before a message could appear.
  await waitOneSecond();
  expect(screen.getByRole('button', { name: /^Approve.*Kingdom Timber/ })).toBeOnTheScreen();
  expect(screen.queryAllByText(/^We cannot load your approvals/)).toHaveLength(count);
});

test('a colleague’s new request is announced by a toast, and listed after a tap on "Show"', async () => {
  // `mockClear` replaces the `mock` object, so `calls` has to be taken afterwards. The array is
  // still empty here and fills up when the screen registers its listeners.
  const { calls } = jest.mocked(AppState.addEventListener).mockClear().mock;
  // Only the first load gets this empty list. The refresh below gets the bank's own data, which
  // has the request for Addison Saw Works.
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests: [] } } });
  await openApprovals('bruno');
  await screen.findByText('No approvals pending.');
  // Simulates a member who leaves the application and comes back, which triggers the refresh.
  for (const [, listener] of calls) {
    listener('background');
    listener('active');
  }
  expect(await screen.findByText('A colleague has asked for another approval.')).toBeOnTheScreen();
  await waitOneSecond();
  // The toast alone must not change the list. The new payment is added only by the tap on "Show".
  expect(waits(/Addison Saw Works/)).toBe(false);
  await userEvent.press(screen.getByRole('link', { name: 'Show' }));
  expect(waits(/Addison Saw Works/)).toBe(true);
});

const WIRE = { id: 'wire', beneficiary_name: 'Kingdom Timber', amount: 500 };
const ACH = { id: 'ach', institution_account: 'birch-operating', amount: 500 };
const ACH_ELSEWHERE = 'ACH payments are waiting for approval. You can find them in online banking.';

// `texts` has the expected texts in the order of the screen. Only wires are counted: a wire and a
// scheduled ACH payment give "(1)", and a single ACH payment gives a title without a number.
test.each<[string, waiting: object[], texts: string[]]>([
  ['pending wires are counted and listed', [{ wire: WIRE }], ['Pending approvals (1)', 'Kingdom Timber']],
  [
    'pending ACH payments aren’t listed, but a text refers to online banking',
    [{ ach_payment: ACH }],
    ['Pending approvals', 'No wires pending.', ACH_ELSEWHERE],
  ],
  [
    'pending wires are listed, and a text refers to online banking for scheduled ACH payments',
    [{ wire: WIRE }, { scheduled_ach_payment: ACH }],
    ['Pending approvals (1)', 'Kingdom Timber', ACH_ELSEWHERE],
  ],
  ['the title has no count without pending payments', [], ['Pending approvals']],
])('if only wires can be approved in the application, %s', async (_name, waiting, texts) => {
  const approval_requests = waiting.map((payment, index) => ({ uuid: `${index}`, ...payment }));
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests } } });
  await openScreen('DualApprovalsScreen', DualApprovalsScreen, undefined, { member: 'bruno' });
  // Picks out all the texts that could appear in these cases. Comparing the whole list then also
  // fails if there is one text too many, such as "No wires pending." next to a listed wire.
  const known = /^(Pending approvals.*|No wires pending\.|ACH payments are.*|Kingdom Timber)$/;
  await waitFor(() => expect(screen.getAllByText(known).map(({ props }) => props.children)).toEqual(texts));
});

test('if only wires can be approved in the application, an empty section shows "No approvals pending."', async () => {
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests: [] } } });
  await openScreen('DualApprovalsScreen', DualApprovalsScreen, undefined, { member: 'bruno' });
  // The text for an empty section is looked up after a press on the title.
  await userEvent.press(await screen.findByText('Pending approvals'));
  expect(await screen.findByText('No approvals pending.')).toBeOnTheScreen();
});

test('an expired payment is labelled "Expired" and can’t be approved', async () => {
  const wire = { id: 'wire', beneficiary_name: 'Kingdom Timber', amount: 500, state: 'approval_expired' };
  // The requester is a colleague of Bruno, who could otherwise approve the wire. So it is the
  // expired state that removes the button.
  const approval_requests = [{ uuid: 'approval', requester: { id: 'member-carl' }, wire }];
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests } } });
  await openApprovals('bruno');
  expect(await screen.findByRole('button', { name: /Kingdom Timber.*Expired/ })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /^Approve/ })).toBeNull();
});

test('a pending payment disappears when the bank no longer lists it', async () => {
  const [requester, wire] = [{ id: 'member-carl' }, { id: 'wire-old', beneficiary_name: 'Old Mill', amount: 500 }];
  const approval_requests = [{ uuid: 'approval-old', requester, wire }];
  await openApprovals('bruno', [entities.dualApprovals.actions.receive({ approval_requests })]);
  // Shows that the bank's list has arrived. It doesn't contain "Old Mill", which so far came from
  // the store.
  expect(await screen.findByRole('button', { name: /^Approve.*Addison Saw Works/ })).toBeOnTheScreen();
  await waitFor(() => expect(waits(/Old Mill/)).toBe(false));
});

test('a pending payment stays listed if the response contains only the first page', async () => {
  const [requester, wire] = [{ id: 'member-carl' }, { id: 'wire-old', beneficiary_name: 'Old Mill', amount: 500 }];
  // The total of 2 with only one request listed marks the answer as incomplete. The absence of
  // "approval-old" therefore doesn't prove that it is no longer pending, unlike in the test above.
  const answer = { status: 200, body: { approval_requests: [{ uuid: 'new', requester }], meta: { total: 2 } } };
  await bank.disturb({ path: 'approval_requests/', answer });
  const approval_requests = [{ uuid: 'approval-old', requester, wire }];
  const { store } = await openApprovals('bruno', [entities.dualApprovals.actions.receive({ approval_requests })]);
  // The request "new" has no payment that could be found on the screen, so the store has to show
  // that the answer was processed.
  await waitFor(() => expect(store.getState().dualApprovals.byId).toHaveProperty('new'));
  expect(waits(/Old Mill/)).toBe(true);
});

// After the error response, the bank has decided nothing, so the payment stays. With a cut
// connection, the approval has reached the bank and only the answer is lost, so the message must
// leave the outcome open.
test.each([
  [
    'an error response to an approval shows an error, and the payment stays pending',
    { answer: { status: 400, body: { errors: [], warnings: [] } } },
    'Could not approve payment.',
    true,
  ],
  [
    'a lost response to an approval shows a warning, and the approved payment disappears',
    { connection: 'cut' },
    /^This payment may have been approved/,
    false,
  ],
] as const)('%s', async (_name, fault, message, isPending) => {
  await openApprovals('carl');
  // The label of a row starts with the amount, and that of its button with "Approve:". The `^\$`
  // therefore opens the drawer instead of approving the payment.
  await press(/^\$.*Kingdom Timber/);
  expect(await screen.findByText('Invoice 2217 paid in full')).toBeOnTheScreen();
  await bank.disturb({ path: 'approval_requests/approval-timber', ...fault });
  const page = within(screen.getByTestId('drawer-modal'));
  await userEvent.press(page.getByRole('button', { name: 'Approve' }));
  expect(await screen.findByText(message)).toBeOnTheScreen();
  // The drawer closes in both cases, even if the payment stays pending.
  await waitFor(() => expect(screen.queryByText('Invoice 2217 paid in full')).toBeNull());
  await waitFor(() => expect(waits(/Kingdom Timber/)).toBe(isPending));
});

test('a successful decision clears the errors of that payment only', async () => {
  await openApprovals('carl', given);
  const doubts = () => screen.queryAllByText(/^This payment may have been approved/);
  // Both approvals fail, which leaves one message after the first round and two after the second.
  // The rejection of the first payment then has to remove one of them and keep the other.
  for (const [id, name] of [
    ['approval-mill', /^Approve: \$312\.50/],
    ['approval-timber', /^Approve.*Kingdom Timber/],
  ] as const) {
    // Limited to POST, so that the error hits the decision itself.
    await bank.disturb({ path: `approval_requests/${id}`, method: 'POST', answer: { status: 500 } });
    await press(name);
    await waitFor(() => expect(doubts()).toHaveLength(id === 'approval-mill' ? 1 : 2));
  }
  await press(/^Reject: \$312\.50/);
  expect(await screen.findByText(/^Payment rejected/)).toBeOnTheScreen();
  expect(doubts()).toHaveLength(1);
});

const MILL_PATH = 'approval_requests/approval-mill';
/**
 * Finds the payment by its amount, which works whether or not the name of the recipient has
 * loaded.
 */
const approveMill = () => press(/^Approve: \$312\.50/);

/** Makes the bank return a new account number for Winooski Mill, as if a colleague had changed it. */
const changeAccount = (account_number: string, times = 1, delayMs = 0) => {
  // The answer stands for the complete list of recipients, so it includes the printer too. `times`
  // is the number of fetches that get this answer.
  const results = [PRINTER, { ...MILL, ach_destination: { ...MILL.ach_destination, account_number } }];
  return bank.disturb({ path: 'recipients/', times, delayMs, answer: { status: 200, body: { results } } });
};

test('after a change of the recipient’s account, no approval is sent before the new account was shown', async () => {
  await openApprovals('carl', given);
  // Several fetches need the new account. If a later one returned the old account, it would look
  // like another change.
  await changeAccount('5512009', 4);
  // Approving this payment fetches all recipients, which stores the new account of Winooski Mill.
  await press(/^Approve.*Addison Printing/);
  await waitFor(() => expect(waits(/Addison Printing/)).toBe(false));
  await waitOneSecond();
  // The store and the bank agree on the new account by now, so comparing these two would find no
  // change. What counts is that the approver hasn't seen this account yet.
  await approveMill();
  expect(await screen.findByText(/^Somebody else has just changed.*Winooski Mill.*5512009/s)).toBeOnTheScreen();
  // Comes right after the notice has appeared, too early for anyone to have read it, so it must
  // not count as a confirmation.
  await approveMill();
  await waitOneSecond();
  expect(await bank.requests(MILL_PATH)).toEqual([]);
  // The notice has been visible for a second, so this press confirms the new account, sends the
  // approval and closes the notice.
  await approveMill();
  await waitFor(() => expect(screen.queryByText(/^Somebody else has just changed/)).toBeNull());
  expect(await bank.requests(MILL_PATH)).toHaveLength(1);
});

test('after a change of the recipient’s account, the payment drawer stays open and shows the new account', async () => {
  await openApprovals('carl', given);
  await press(/^\$312\.50/);
  const drawer = within(await screen.findByTestId('drawer-modal'));
  // The fetch for the opened drawer has to be over before the account changes. Otherwise the
  // drawer would show the new account from the start, and "Approve" would have no change to
  // discover.
  await waitFor(async () => expect(await bank.requests('recipients/')).not.toEqual([]));
  await waitOneSecond();
  await changeAccount('5512009');
  await userEvent.press(drawer.getByRole('button', { name: 'Approve' }));
  expect(await drawer.findByText('Account number: 5512009')).toBeOnTheScreen();
  expect(await bank.requests(MILL_PATH)).toEqual([]);
});

const NEW_ACCOUNT = '5512009';
/**
 * Only creates the action. The store changes when a test dispatches it or passes it as `given`.
 */
const storeNewAccount = () => {
  const ach_destination = { ...MILL.ach_destination, account_number: NEW_ACCOUNT };
  return entities.recipients.actions.setMany([{ ...MILL, ach_destination }, PRINTER]);
};
/**
 * The `s` flag lets `.` match line breaks, because the notice can have several lines.
 */
const changedNotice = /^Somebody else has just changed.*Winooski Mill.*5512009/s;
/** Opens the drawer of the payment to the mill for as long as it takes to read the account. */
const readMill = async (account: string) => {
  await press(/^\$312\.50/);
  const drawer = within(await screen.findByTestId('drawer-modal'));
  expect(await drawer.findByText(`Account number: ${account}`)).toBeOnTheScreen();
  // Without this second, the account wouldn't count as read.
  await waitOneSecond();
  return drawer;
};
const closeDrawer = async () => {
  await press('Close drawer');
  // Waits until the drawer is gone, so that the next press is meant for the list.
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
};

test('in a reopened list, "Approve" shows a notice if the account has changed since the approver read it', async () => {
  const { store, unmount } = await openApprovals('carl', given);
  await readMill('7700481516');
  await closeDrawer();
  await unmount();
  await changeAccount(NEW_ACCOUNT);
  // The reopened list finds the new account in both the store and the bank. The notice can appear
  // only if the account that the approver read has outlived the first screen.
  await openScreen('DualApprovalsScreen', DualApprovalsScreen, undefined, { store, given: [storeNewAccount()] });
  await approveMill();
  expect(await screen.findByText(changedNotice)).toBeOnTheScreen();
  expect(await bank.requests(MILL_PATH)).toEqual([]);
});

test('if the recipient’s account changes in an open drawer, "Approve" shows a notice and sends nothing', async () => {
  const { store } = await openApprovals('carl', given);
  const drawer = await readMill('7700481516');
  await changeAccount(NEW_ACCOUNT);
  // Updates the store while the drawer is open. `act` lets the drawer render the new account
  // before the test goes on.
  await act(async () => store.dispatch(storeNewAccount()));
  // Even a second with the new account in the drawer isn't enough here: the approver has already
  // read the old one and may not notice that it was replaced.
  await waitOneSecond();
  await userEvent.press(drawer.getByRole('button', { name: 'Approve' }));
  expect(await screen.findByText(changedNotice)).toBeOnTheScreen();
  expect(await bank.requests(MILL_PATH)).toEqual([]);
});

test('if the notice of a changed recipient account closes within a second, a reopened list shows it again', async () => {
  const { store, unmount } = await openApprovals('carl', given);
  await changeAccount(NEW_ACCOUNT, 2);
  await approveMill();
  await screen.findByText(changedNotice);
  // Closes the notice right after it has appeared. The second that follows must not count as
  // reading time, because the notice is no longer visible.
  await act(async () => store.dispatch(toastActions.closeAll()));
  await waitOneSecond();
  await unmount();
  await openScreen('DualApprovalsScreen', DualApprovalsScreen, undefined, { store });
  await approveMill();
  expect(await screen.findByText(changedNotice)).toBeOnTheScreen();
  expect(await bank.requests(MILL_PATH)).toEqual([]);
});

test('two payments to a recipient whose account has changed show a single notice, and approving one closes it', async () => {
  // Amounts are in cents, so 100 and 200 appear as "$1.00" and "$2.00". The amount is also the
  // uuid, which makes `approval_requests/200` the path of the second payment.
  const approval_requests = [100, 200].map((amount) => {
    const ach_payment = { ...ACH, id: `${amount}`, recipient: MILL.id, amount, state: 'awaiting_approval' };
    return { uuid: `${amount}`, requester: { id: 'member-bruno' }, ach_payment };
  });
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests } } });
  await openApprovals('carl', given);
  await changeAccount(NEW_ACCOUNT, 3);
  await press(/^Approve: \$1\.00/);
  await screen.findByText(changedNotice);
  await press(/^Approve: \$2\.00/);
  // Leaves time for a second notice to appear, and for the approver to read the first one.
  await waitOneSecond();
  expect(screen.getAllByText(changedNotice)).toHaveLength(1);
  await press(/^Approve: \$2\.00/);
  await waitFor(async () => expect(await bank.requests('approval_requests/200')).toHaveLength(1));
  // Only the second payment was approved, although the first one opened the notice. The notice
  // belongs to the recipient, not to a payment.
  expect(screen.queryByText(changedNotice)).toBeNull();
});

test('after reading a new account in the drawer, the approver can approve the payment without a notice', async () => {
  await openApprovals('carl', given);
  // The change comes before the drawer opens, so the drawer shows the new account, although the
  // store started with the old one.
  await changeAccount(NEW_ACCOUNT, 2);
  await readMill(NEW_ACCOUNT);
  await closeDrawer();
  await approveMill();
  expect(await screen.findByText(/^Payment approved/)).toBeOnTheScreen();
});

test('"Approve" is ignored while the approver reads the notice, and doesn’t restart the time for it', async () => {
  await openApprovals('carl', given);
  await changeAccount(NEW_ACCOUNT, 2, 500);
  await approveMill();
  await screen.findByText(changedNotice);
  // After 600 ms, the notice hasn't been visible for long enough, so the next press is ignored.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  await approveMill();
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  // By now, the notice has been visible for about 1,200 ms, but the ignored press was only 600 ms
  // ago. The approval would fail if that press had restarted the time.
  await approveMill();
  expect(await screen.findByText(/^Payment approved/)).toBeOnTheScreen();
});

test('if the approver hasn’t had time to read the recipient’s account, "Approve" first shows the account', async () => {
  await openApprovals('carl');
  await screen.findByRole('button', { name: /^Approve.*ACH to Winooski Mill/ });
  // Sets no answer, so the bank's own recipients arrive, but 1.5 seconds late. The timeout below
  // has to be longer than that, and the default of one second isn't.
  await bank.disturb({ path: 'recipients/', delayMs: 1500 });
  await approveMill();
  expect(await screen.findByText(/^Please check who gets this payment/, {}, { timeout: 3000 })).toBeOnTheScreen();
});

// A 403 lets the approval through, because this approver could never see the recipient. A 500
// stops it, because the account may have changed unnoticed. An empty list asks for another press,
// so nothing has been sent after the first one.
test.each([
  ['is approved if the approver may not view recipients', 403, {}, /^Payment approved/, 1],
  ['is not approved if its recipient can’t be checked', 500, {}, /^We could not check the recipient’s account/, 0],
  [
    'needs a second confirmation if the bank doesn’t list its recipient',
    200,
    { results: [] },
    /^We cannot show you who gets/,
    0,
  ],
])('an ACH payment %s', async (_name, status, body, message, count) => {
  // Two answers, because recipients are fetched for the names in the list and again for the check
  // on "Approve".
  await bank.disturb({ path: 'recipients/', times: 2, answer: { status, body } });
  await openApprovals('carl');
  await approveMill();
  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(await bank.requests(MILL_PATH)).toHaveLength(count);
});

test('the name of a recipient that a colleague has just added is fetched and shown', async () => {
  // Opens the list without `given`, so the name can't come from recipients that the test has
  // stored.
  await openApprovals('carl');
  expect(await screen.findByRole('button', { name: /^Approve.*ACH to Winooski Mill/ })).toBeOnTheScreen();
});

test('the rating prompt appears after an approval, unless the member has opened another payment', async () => {
  const approve = () =>
    userEvent.press(within(screen.getByTestId('drawer-modal')).getByRole('button', { name: 'Approve' }));
  await openApprovals('carl');
  await press(/^\$.*Kingdom Timber/);
  // The delay keeps the first approval pending while the test closes this drawer and opens that of
  // the other payment.
  await bank.disturb({ path: 'approval_requests/approval-timber', delayMs: 2500 });
  await approve();
  await press('Close drawer');
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  await press(/^\$312\.50/);
  expect(await screen.findByText(/^Payment approved/, {}, { timeout: 5000 })).toBeOnTheScreen();
  // The approval has succeeded, but the member is looking at another payment, which the prompt
  // would interrupt.
  expect(screen.queryByText(/rating this app/)).toBeNull();
  // Nothing else is opened after this approval, so the prompt appears. This also shows that the
  // suppressed prompt wasn't used up.
  await approve();
  expect(await screen.findByText(/rating this app/)).toBeOnTheScreen();
});
