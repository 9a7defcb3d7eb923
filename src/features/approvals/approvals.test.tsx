import { act, screen, userEvent, waitFor, within } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { DualApprovalsScreen } from './DualApprovalsScreen';

const bank = setupPracticeBank();

const openApprovals = (member: string) =>
  openScreen('DualApprovalsScreen', DualApprovalsScreen, undefined, {
    member,
    institution: { features: { mobile_ach_dual_approvals: true } },
  });

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
const waits = (name: RegExp) => screen.queryAllByRole('button', { name }).length > 0;

test('a member decides on what colleagues have asked for, and not on their own payments', async () => {
  await openApprovals('bruno');
  expect(await screen.findByRole('button', { name: /Kingdom Timber.*You/ })).toBeOnTheScreen();
  expect(screen.getAllByRole('button', { name: 'Approve' })).toHaveLength(1);
  await press('Approve');
  expect(await screen.findByText('Payment approved. The submitter has been notified.')).toBeOnTheScreen();
  await waitFor(() => expect(waits(/Addison Saw Works/)).toBe(false));
  expect(await bank.requests('approval_requests/approval-saws')).toMatchObject([{ method: 'POST' }]);
});

test('of two answers in the same moment only the first is sent', async () => {
  await openApprovals('bruno');
  const approve = await screen.findByRole('button', { name: 'Approve' });
  const reject = screen.getByRole('button', { name: 'Reject' });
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
  expect(screen.queryByRole('button', { name: 'Approve' })).toBeNull();
});

test('while the bank has not answered, nobody reads that nothing waits', async () => {
  await bank.disturb({ path: 'approval_requests/', answer: { status: 500 } });
  await openApprovals('bruno');
  expect(await screen.findByText(/^We cannot load your approvals/)).toBeOnTheScreen();
  expect(screen.queryAllByText(/\(0\)/)).toEqual([]);
});

test.each([
  ['a refusal', { answer: { status: 400, body: { errors: [], warnings: [] } } }, 'Could not approve payment.', true],
  ['a lost answer', { connection: 'cut' }, /^This payment may have been approved/, false],
] as const)('after %s the list tells what the bank has made of it', async (_name, fault, message, isPending) => {
  await openApprovals('carl');
  await press(/Kingdom Timber/);
  expect(await screen.findByText('Invoice 2217 paid in full')).toBeOnTheScreen();
  await bank.disturb({ path: 'approval_requests/approval-timber', ...fault });
  const page = within(screen.getByTestId('drawer-modal'));
  await userEvent.press(page.getByRole('button', { name: 'Approve' }));
  expect(await screen.findByText(message)).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText('Invoice 2217 paid in full')).toBeNull());
  await waitFor(() => expect(waits(/Kingdom Timber/)).toBe(isPending));
});
