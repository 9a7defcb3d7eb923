/*
 * Checks which entries the services menu offers for given feature flags and account data, and how
 * fixHeaders names the cookie header per platform. The menu cases open a minimal screen that
 * prints the labels from useServiceLinks, then compare them with the expected list. The cookie
 * cases call fixHeaders directly and need no screen.
 */
import { screen } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { type AccountRecord, accountsActions } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { fixHeaders } from './useOrderChecks';
import { useServiceLinks } from './useServiceLinks';

/**
 * Stands in for the account screen, because the hook needs the store and navigation that
 * openScreen sets up around it.
 */
function Menu({ route }: ScreenProps<'Account'>) {
  return useServiceLinks(route.params.id).map(({ label }) => (
    <TextComponent key={label} testID="link">
      {label}
    </TextComponent>
  ));
}

/**
 * Builds a loan whose metadata differs only where a case needs it. The interest type can be text
 * or a number, and paidAt picks the key that holds the payment date, so both data formats can be
 * produced. Leaving out interest_rate gives undefined, which is a separate case from null.
 */
const createLoan = (
  interest_type: string | number,
  interest_days: string,
  interest_rate?: number | null,
  paidAt: 'previous_payment_at' | 'previous_payment_date' = 'previous_payment_at',
) => ({
  balances: { ledger: 1850000 },
  loan_details: { interest_rate },
  metadata: {
    interest_type: { value: interest_type },
    interest_days: { value: interest_days },
    [paidAt]: { value: '2024-03-05' },
  },
});

const EVERYTHING = { cards: true, statements: true, stop_payment: true, check_order: true };
/**
 * This entry is offered unconditionally, so it starts each expected list.
 */
const RENAME = 'Edit account name';

test.each<[string, features: Record<string, unknown>, account: Partial<AccountRecord>, links: string[]]>([
  [
    'can only rename the account if all feature flags are off',
    {},
    { features: ['stop_payment'], product: { type: 'checking' } },
    [RENAME],
  ],
  [
    'leaves out "Order checks" until its URL has loaded',
    EVERYTHING,
    { features: ['stop_payment', 'check_order', 'check_withdrawal'], product: { type: 'checking' } },
    [RENAME, 'Manage cards', 'View statements', 'Stop payment on a check', "Request a cashier's check"],
  ],
  ['has no entry for cards if the account is a loan', { cards: true }, { product: { type: 'loan' } }, [RENAME]],
  [
    'offers the payoff calculator for a loan with daily interest',
    {},
    createLoan('365', '365', 0.05),
    [RENAME, 'Calculate loan payoff'],
  ],
  [
    'offers the payoff calculator for a loan in the newer data format',
    {},
    createLoan(365, '365', 0.05, 'previous_payment_date'),
    [RENAME, 'Calculate loan payoff'],
  ],
  [
    'has no payoff calculator if a feature flag hides it',
    { hide_loan_calculator: true },
    createLoan('365', '365', 0.05),
    [RENAME],
  ],
  ['has no payoff calculator if the interest is not daily', {}, createLoan('360', '365', 0.05), [RENAME]],
  ['has no payoff calculator if the interest rate is missing', {}, createLoan('365', '365'), [RENAME]],
  ['has no payoff calculator if the interest rate is null', {}, createLoan('365', '365', null) as object, [RENAME]],
  [
    'has no payoff calculator if the number of interest days is not numeric',
    {},
    createLoan('365', 'actual', 0.05),
    [RENAME],
  ],
  ['has no payoff calculator if the number of interest days is empty', {}, createLoan('365', '', 0.05), [RENAME]],
])('the services menu %s', async (_name, features, account, links) => {
  // The record gets the id "a1", which is also the route parameter, so the menu finds this account
  // in the store.
  const given = [accountsActions.update({ account: { id: 'a1', ...account } })];
  await openScreen('Account', Menu, { id: 'a1' }, { institution: { features }, given });
  // The first child of each text element is its label. Comparing whole arrays also checks the
  // order of the entries and that there are no extra ones.
  expect(screen.getAllByTestId('link').map(({ children }) => children[0])).toEqual(links);
});

test.each([
  ['android', { Cookie: 'c', Accept: 'a' }],
  ['ios', { 'Set-Cookie': 'c', Accept: 'a' }],
])('the cookie header for ordering checks has the name that the web view on %s needs', (systemName, headers) => {
  expect(fixHeaders({ 'Set-Cookie': 'c', Accept: 'a' }, systemName)).toEqual(headers);
});
