/*
 * Checks the permission heading and the drawers behind its links, using a store filled with one
 * organization user. Each test opens the heading with its own institution features, limits and
 * grants, then reads the texts on the screen.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import type { PermissionGrant } from '@/library';
import { actions as orgUserActions } from '@/store/slices/orgUsers';
import { PermissionHeader } from './PermissionHeader';

const receive = (role: object, status: 'Active' | 'Inactive' = 'Active') =>
  orgUserActions.receive({
    organization_user: {
      uuid: 'vera',
      first_name: 'Vera',
      last_name: 'Birch',
      status,
      role: { uuid: 'hers', ...role },
    },
  });

/**
 * The keys are periods in days. One amount is a string, and the last test expects it to be shown
 * as `$500,000`, just like a number.
 */
const ORGANISATION = { ach_push: { 1: 25000, 30: '500000' }, wire: { 7: 100000.75 } };

/**
 * All features are on by default, and `features` is spread last so that a case can switch some off
 * or add the organization's limits.
 */
const openHeader = (
  features: object,
  limits: object,
  permissions?: PermissionGrant[],
  status?: 'Active' | 'Inactive',
) =>
  openScreen('AccessManagerNewUser', PermissionHeader, undefined, {
    institution: { features: { ach: true, wires: true, business_subuser_limits: true, ...features } },
    given: [receive({ limits, permissions }, status)],
  });

// The second case shows that a user limit of 0 counts as no limit: the organization has ACH
// limits, yet the ACH link is missing.
test.each<[string, features: object, limits: object, links: string[]]>([
  [
    'both links if there are limits for wires and ACH',
    { limits: ORGANISATION },
    { ach_push: { 1: 2500.75 } },
    ['Wire limits', '|', 'ACH limits'],
  ],
  ['no ACH link if the users’ ACH limits are 0', { limits: ORGANISATION }, { ach_push: { 1: 0 } }, ['Wire limits']],
  [
    'only the wire link if the organisation itself has no limits',
    {},
    { ach_push: { 1: 5 }, wire: { 1: 5 } },
    ['Wire limits'],
  ],
  [
    'no links if the institution offers neither wires nor ACH',
    { limits: ORGANISATION, ach: false, wires: false },
    { ach_push: { 1: 5 } },
    [],
  ],
])('the permission heading has %s', async (_name, features, limits, links) => {
  await openHeader(features, limits);
  // The pattern picks texts that end in "limits" and the lone bar, so links and separator are
  // compared in their order on the screen.
  expect(screen.queryAllByText(/limits$|^\|$/).map(({ props }) => props.children)).toEqual(links);
});

test.each<[string, operation: PermissionGrant['operation'], status: 'Active' | 'Inactive', count: number]>([
  ['include a user with the permission to send wires', 'write', 'Active', 1],
  ['exclude a user who may only view wires', 'read', 'Active', 0],
  ['exclude a deactivated user', 'write', 'Inactive', 0],
])('the wire limits %s', async (_name, operation, status, count) => {
  const grant = { model_str: 'merlow.WireTransaction', operation, uuid: '*' };
  await openHeader({ limits: ORGANISATION }, { wire: { 1: 5000 } }, [grant], status);
  // The organization's own wire limits keep this link visible, even in the cases where the user is
  // excluded.
  await userEvent.press(screen.getByRole('button', { name: 'Wire limits' }));
  // Waiting for the section title proves that the drawer is open. Without it, an expected count of
  // 0 would also pass on a drawer that had not appeared.
  expect(await screen.findByText('Individual user limits')).toBeOnTheScreen();
  expect(screen.queryAllByText('Vera Birch')).toHaveLength(count);
});

test('the ACH limits drawer shows the limits of the organisation and of its users', async () => {
  // An older permission, which covers all transactions.
  const grant = { model_str: 'merlow.Transaction', operation: 'write', uuid: '*' } as const;
  await openHeader({ limits: ORGANISATION }, { ach_push: { 1: 2500.75 } }, [grant]);
  await userEvent.press(screen.getByRole('button', { name: 'ACH limits' }));
  // Only this first text has to be awaited; the others are then on the screen too. The user's
  // 2500.75 is expected as `$2,500/day`, without cents.
  expect(await screen.findByText('$25,000')).toBeOnTheScreen();
  for (const text of ['Daily limit', '30 day limit', '$500,000', 'Vera Birch', '$2,500/day']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
});
