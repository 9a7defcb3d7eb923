/*
 * Tests the filters, list, pages and sharing names of statements, the documents site and the
 * paperless setting. Two tests call plain functions; the others open a screen with `openScreen`
 * and let it talk to the practice bank. `bank.disturb` prepares an unusual answer for one path, so
 * it has to come before the tap or the opening that sends the request. Spies stand at the edges of
 * the app: opened URLs, the native page command and error reports.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { Commands } from 'react-native-pdf/fabric/RNPDFPdfNativeComponent';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { crashReporting } from '@/platform/crashReporting';
import { actions as sessionActions } from '@/store/slices/session';
import type { StatementDocument } from '@/store/slices/statements';
import { fetchAccounts } from '@/store/thunks/fetches';
import { listStatements } from '../../../practice-bank/areas/documents/records';
import { createBank } from '../../../practice-bank/bank';
import { StatementSSOPerAccount } from './documentsSite/StatementSSOPerAccount';
import { type ChosenFilters, filterStatements, listTypeFilters, listYearFilters } from './list/filters';
import { Statement } from './list/Statement';
import { StatementScreen } from './list/StatementScreen';
import { StatementsScreen } from './list/StatementsScreen';
import { PaperlessStatementsScreen } from './paperless/PaperlessStatementsScreen';

const bank = setupPracticeBank();
const openURL = jest.spyOn(Linking, 'openURL');
/**
 * Replaces the native command, so that a test can read which page the view was told to show.
 */
const turnPage = jest.spyOn(Commands, 'setNativePage').mockImplementation(() => {});
const report = jest.spyOn(crashReporting, 'reportError');
// Clears earlier calls, because some tests count them. The reset also drops the resolved value of
// `openURL`, which therefore has to be set again.
beforeEach(() => {
  openURL.mockReset().mockResolvedValue(undefined);
  report.mockReset();
});

/**
 * The times are late in the evening at UTC-5, so each falls in the next month in UTC. The second
 * is already 2024 there (January 1, 04:30), yet the cases below expect it under 2023.
 */
const DOCUMENTS: StatementDocument[] = [
  { id: '1', created_at: '2024-02-29T20:00:00-05:00', type: 'card', type_label: 'Cards' },
  { id: '2', created_at: '2023-12-31T23:30:00-05:00', type: 'account', type_label: 'Accounts' },
  { id: '3', created_at: '2023-01-31T20:00:00-05:00', type: 'card', type_label: 'Cards' },
];

test.each<[name: string, chosen: Partial<ChosenFilters>, ids: string[]]>([
  ['nothing returns all statements', {}, ['1', '2', '3']],
  ['a year returns the statements of that year', { year: ['2023'] }, ['2', '3']],
  ['a year and a type returns those that match both', { year: ['2023'], document_type: ['card'] }, ['3']],
  ['two types returns those of either type', { document_type: ['card', 'account'] }, ['1', '2', '3']],
  ['a type that doesn’t exist in the chosen year returns none', { year: ['2024'], document_type: ['account'] }, []],
])('filtering statements by %s', (_name, given, ids) => {
  // An empty list means that nothing is chosen for that filter, and so excludes no statement.
  const chosen = { year: [], document_type: [], ...given };
  expect(filterStatements(DOCUMENTS, chosen).map(({ id }) => id)).toEqual(ids);
  // The choices on offer are the same in each case, even in the last one, where no statement
  // matches. A member can therefore always get back from an empty result by choosing another
  // filter.
  expect(listYearFilters(DOCUMENTS, chosen).map(({ name }) => name)).toEqual(['2024', '2023']);
  expect(listTypeFilters(DOCUMENTS, chosen).map(({ name }) => name)).toEqual(['Cards', 'Accounts']);
});

// 23:30 at UTC-10 is 09:30 on January 1, 2024 in UTC. A conversion to UTC, or to a phone's zone of
// UTC-9:30 or further east, would show January 2024 instead of December 2023.
test('the month and year of a statement don’t depend on the phone’s time zone', () => {
  const statement = Statement.deserialize({
    id: '1',
    created_at: '2023-12-31T23:30:00-10:00',
    description: 'monthly IRA statement',
  });
  // The title gets capitals, but "IRA" must not become "Ira".
  expect(statement.displayForList()).toEqual({ title: 'Monthly IRA Statement', month: 'Dec', yearIfRelevant: '2023' });
  expect(statement.displayForShare()).toEqual({ filename: 'Monthly IRA Statement Dec 2023.pdf' });
});

test('the institution’s documents site opens instead of the statement list, if there is one', async () => {
  await bank.setFeatures({ documents_site: true });
  const { opened } = await openScreen('Statements', StatementsScreen, undefined, { member: 'ada' });
  // The token isn't known in advance, so the pattern checks just that the address ends with one.
  await waitFor(() => expect(openURL).toHaveBeenCalledWith(expect.stringMatching(/\/documents\?Token=[\w-]+$/)));
  expect(opened).toMatchObject([{ name: 'BottomTabNavigator', params: { screen: 'FeedTab' } }]);
});

/**
 * The bank's own refusal. The firewall case below has the same status, 403, but an empty body.
 */
const REFUSAL = { id: 'permission_denied', message: 'No.' };

// The status alone doesn't decide the text. Vera sees the message about her role if the body has
// the `permission_denied` id, but the offer to retry if the body is empty. Ada gets that offer
// even with the id.
test.each([
  [
    'shows a business user that their role lacks the permission',
    'vera',
    REFUSAL,
    'Your role does not allow you to see statements.',
  ],
  ['can be retried by a consumer', 'ada', REFUSAL, 'We cannot load your statements. Please tap to try again.'],
  ['can be retried if a firewall rejected it', 'vera', {}, 'We cannot load your statements. Please tap to try again.'],
])('a forbidden request for statements %s', async (_name, member, body, text) => {
  await bank.disturb({ path: 'documents/?type=statement&offset=0', answer: { status: 403, body } });
  await openScreen('Statements', StatementsScreen, undefined, { member });
  expect(await screen.findByText(text)).toBeOnTheScreen();
  // One match in total proves that the two messages don't appear together.
  expect(screen.queryAllByText(/role|try again/)).toHaveLength(1);
});

test('a statement that failed to load can be retried, and "Next" turns its pages', async () => {
  // Comes from a newly created bank, so the test relies on the running bank having a statement
  // with the same id. The empty strings keep the required fields defined for the type checker if
  // the list has no first entry.
  const statement = { id: '', created_at: '', ...listStatements(createBank(), 'member-ada')[0]?.document };
  // Affects the first request. The tap on the error message sends a second one, which succeeds and
  // brings up the PDF view.
  await bank.disturb({ path: `documents/${statement.id}/`, answer: { status: 503 } });
  await openScreen('Statement', StatementScreen, { statement }, { member: 'ada' });
  await userEvent.press(await screen.findByText(/We cannot load this statement/));
  const view = await screen.findByTestId('pdf-view');
  // Plays the part of the native view, which reports events as strings separated by bars. The
  // first message announces three pages, so "Next" leads from page 1 to 2. The later
  // `pageChanged|3|3` puts the view on the last page, where "Next" must be disabled.
  const tell = (message: string) => fireEvent(view, 'change', { nativeEvent: { message } });
  await tell('loadComplete|3|612|792');
  await userEvent.press(screen.getByText('Next ›'));
  expect(turnPage.mock.lastCall?.[1]).toBe(2);
  await tell('pageChanged|3|3');
  expect(screen.getByRole('button', { name: 'Next ›' })).toBeDisabled();
});

test('an account’s row opens its documents, and an error report contains no account number', async () => {
  // The rows are looked up without waiting, so the accounts have to be in the store when the
  // screen opens.
  const surroundings = { member: 'ada', given: [fetchAccounts()] };
  await openScreen('StatementsSSOPerAccount', StatementSSOPerAccount, undefined, surroundings);
  await userEvent.press(screen.getByText('Everyday Checking'));
  await waitFor(() => expect(openURL).toHaveBeenCalledWith(expect.stringMatching(/\/documents\?Token=[\w-]+$/)));
  const path = 'signed_urls/documents/list?account_number=4410023817';
  // Set after the first tap, so that the same row first succeeds and then fails.
  await bank.disturb({ path, answer: { status: 500, body: { id: 'asleep', message: 'Later.' } } });
  await userEvent.press(screen.getByText('Everyday Checking'));
  await screen.findByText('Statements are not available at this time.');
  await waitFor(() => expect(report).toHaveBeenCalledTimes(1));
  // The request's path has the account number in its query; the reported path must end before the
  // question mark.
  expect(report).toHaveBeenCalledWith(new Error('accountStatementsSSO'), {
    extra: { status: 500, id: 'asleep', path: 'signed_urls/documents/list' },
  });
});

test('two taps open the documents once, and they don’t open after the member has left the screen', async () => {
  const surroundings = { member: 'ada', given: [fetchAccounts()], screens: { AccountList: () => null } };
  await openScreen('StatementsSSOPerAccount', StatementSSOPerAccount, undefined, surroundings);
  const row = screen.getByRole('button', { name: /^Everyday Checking/ });
  const { onClick: tap } = row.props;
  // Both calls happen before React can render the row as disabled, so the state of the button
  // alone can't stop the second one. `userEvent.press` would leave time for a render in between.
  await act(async () => {
    tap({});
    tap({});
  });
  await waitFor(() => expect(row).toBeEnabled());
  expect(openURL).toHaveBeenCalledTimes(1);
  // Holds back the response until `goOn`, so that the member leaves the screen while the request
  // is still running.
  await bank.disturb({ path: 'signed_urls/documents/list?account_number=4410023817', isHeld: true });
  await userEvent.press(row);
  await act(async () => navigation.navigate('AccountList'));
  await bank.goOn();
  // Waits for the end of the held request. Without this, the count below could be checked before a
  // second opening had a chance to happen. It is still 1 from the first half of the test.
  await waitFor(() => expect(row).toBeEnabled());
  expect(openURL).toHaveBeenCalledTimes(1);
});

// The status is 200 here, so a successful response isn't enough: the URL in it has to be usable
// too.
test('an empty URL for the tax documents shows an error', async () => {
  const path = 'signed_urls/documents/list?tax_docs_requested=true';
  await bank.disturb({ path, answer: { status: 200, body: { url: '' } } });
  await openScreen('StatementsSSOPerAccount', StatementSSOPerAccount, undefined, { member: 'ada' });
  await userEvent.press(screen.getByText('Tax documents'));
  expect(await screen.findByText('Tax documents are not available at this time.')).toBeOnTheScreen();
});

test('two taps on "Enroll" send one request, which succeeds even if the response is lost', async () => {
  const path = 'users/member-ada/estatements/';
  await openScreen('PaperlessStatementsSetting', PaperlessStatementsScreen, undefined, { member: 'ada' });
  // First an ordinary failure, which has to leave the button usable for the second attempt.
  await bank.disturb({ path, answer: { status: 500 } });
  await userEvent.press(screen.getByText('Enroll'));
  await screen.findByText('Failed to update preferences, please try again.');
  // The bank handles this request, but its response doesn't arrive. The app then finds the new
  // setting in the member's record and treats the request as successful.
  await bank.disturb({ path, connection: 'cut' });
  const { onClick: tap } = screen.getByRole('button', { name: 'Enroll' }).props;
  await act(async () => {
    tap({});
    tap({});
  });
  await screen.findByText(/^You’re now enrolled .* please contact support\.$/);
  // One request from the failed attempt and one from the double tap; a third would mean that both
  // taps were sent.
  expect(await bank.requests(path)).toHaveLength(2);
});

test.each([
  ['Enroll', true],
  ['Unenroll', false],
])('"%s" shows an error if the bank’s response contains the old setting', async (name, paper_statements) => {
  // Repeats the setting from before the tap. For "Enroll", `paper_statements` starts as true, so
  // the bank answers `eStatements: false` where the app expects true.
  const body = { eStatements: !paper_statements };
  await bank.disturb({ path: 'users/member-ada/estatements/', answer: { status: 200, body } });
  // The feature makes the "Unenroll" button available, and `patchUser` gives each case its
  // starting point.
  await openScreen('PaperlessStatementsSetting', PaperlessStatementsScreen, undefined, {
    member: 'ada',
    institution: { features: { paperless_statement_unenrollment: true } },
    given: [sessionActions.patchUser({ paper_statements })],
  });
  await userEvent.press(screen.getByText(name));
  await screen.findByText('Failed to update preferences, please try again.');
  // The button for the same action is still there, so the screen hasn't switched to the other
  // state.
  expect(screen.getByText(name)).toBeOnTheScreen();
  expect(screen.queryByText(/You’ve been unenrolled|You’re now enrolled/)).toBeNull();
});
