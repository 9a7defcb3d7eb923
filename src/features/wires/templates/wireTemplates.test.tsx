/*
 * Tests sending wires from templates and managing the templates, with real screens and a real
 * store against a simulated bank. The bank's answers can be disturbed per path, and the requests
 * it has received can be read back, so the tests check both what the member sees and what was
 * sent. Two helpers walk through the screens up to the point where the tests differ: one to the
 * details of a wire, the other to the edit form of a template.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { answerDuplicateQuestion, navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { renderAppHook } from 'testing/renderApp';
import { waitOneSecond } from 'testing/waitOneSecond';
import { entities, modules } from '@/library';
import { fetchAccounts } from '@/store/thunks/fetches';
import { ORGANISATION } from '../../../../practice-bank/areas/members/records';
import { WIRE_TEMPLATE } from '../../../../practice-bank/areas/wires/records';
import type { Disturbance } from '../../../../practice-bank/control/disturbances';
import { WireSourceScreen } from '../WireSourceScreen';
import { AddOrEditTemplate } from './managing/AddOrEditTemplate';
import { TemplatesHome } from './managing/TemplatesHome';
import { DetailsSelector, Review, TemplateSelector } from './WireTemplateScreens';

const bank = setupPracticeBank();

const FEATURES = { wires: true, wire_templates: 'fedwire', mobile_fedwire_templates: true };
/**
 * Serves both to disturb the sending of a wire and to read back the requests for it.
 */
const SENT = 'wires/fedwire_templates/';
const FREIGHT = 'wire-template-freight';

/** Enables the features on the server, because the first step fetches the institution again. */
async function offersTemplates(changes: Record<string, unknown> = {}) {
  // The changes come last, so a test can override a default, such as wire_templates: 'other' in
  // place of 'fedwire'.
  const features = { ...FEATURES, ...changes };
  await bank.setFeatures(features);
  return { features };
}

/**
 * The button must already be on the screen, because getByRole doesn't wait. It also throws if
 * several buttons match.
 */
const press = (name: string | RegExp) => userEvent.press(screen.getByRole('button', { name }));
/**
 * Waits for the route, as the navigation often follows an asynchronous submission.
 */
const reach = (name: string) => waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe(name));

// The text in the last column identifies the first screen that the member gets, which depends on
// the member's permissions and the institution's features.
test.each<[string, member: string, changes: Record<string, unknown>, shown: string]>([
  [
    'a business user who may send wires can choose between a template and a new wire',
    'carl',
    {},
    'How would you like to send your wire?',
  ],
  [
    'a personal member can choose between a template and a new wire',
    'ada',
    {},
    'How would you like to send your wire?',
  ],
  ['a business user without the permission for templates starts with a new wire', 'vera', {}, 'Review'],
  [
    'without the feature for templates, a wire starts with the form for saved recipients',
    'carl',
    { wire_templates: 'other' },
    'Review',
  ],
  [
    'without the features for templates and saved recipients, a wire starts with the older form',
    'carl',
    { wire_templates: '', mobile_manage_wire_recipients: false },
    'Continue',
  ],
])('%s', async (_name, member, changes, shown) => {
  const institution = await offersTemplates(changes);
  await openScreen('WireSource', WireSourceScreen, undefined, { member, institution, given: [fetchAccounts()] });
  expect(await screen.findByText(shown)).toBeOnTheScreen();
});

/** Goes through the steps of sending a wire, up to the details. */
async function reviewsWire(template: string) {
  // The Account route lies below the flow, so that there is a screen to return to once the wire is
  // sent.
  const { store } = await openScreen('WireSource', WireSourceScreen, undefined, {
    member: 'carl',
    institution: await offersTemplates(),
    given: [fetchAccounts()],
    below: ['Account'],
    screens: {
      FedwireTemplateSelector: TemplateSelector,
      FedwireTemplateDetailsSelector: DetailsSelector,
      FedwireTemplateReview: Review,
    },
  });
  await userEvent.press(screen.getByRole('radio', { name: 'Send via template' }));
  await press('Continue');
  // The name of a card also contains its subheader, so a part of it has to match. The argument is
  // used as a pattern, which means that special characters in it would need escaping.
  await userEvent.press(await screen.findByRole('radio', { name: new RegExp(template) }));
  await press('Continue');
  await reach('FedwireTemplateDetailsSelector');
  return store;
}

// The last column is the expected number of buttons for managing templates. Without recipients
// there is none, but templates that are hidden for lack of access to their account still leave
// one.
test.each([
  ['the recipients of the templates have been deleted', 'wire_recipients/', [], 0],
  [
    'the member has no access to the accounts of the templates',
    'fedwire_templates/',
    [{ ...WIRE_TEMPLATE, source_account: 'payroll' }],
    1,
  ],
])('wire templates are hidden, and a new one can be created, if %s', async (_name, path, results, manageable) => {
  // The answer is repeated, so that later fetches don't bring the usual templates back.
  await bank.disturb({ path, times: 9, answer: { status: 200, body: { results } } });
  await openScreen('FedwireTemplateSelector', TemplateSelector, undefined, {
    member: 'carl',
    institution: await offersTemplates(),
    given: [fetchAccounts()],
  });
  expect(await screen.findByRole('button', { name: 'Set up a template' })).toBeOnTheScreen();
  // Unlike getAllByRole, queryAllByRole returns an empty array if nothing matches, so the same
  // line can check for 0 and 1.
  expect(screen.queryAllByRole('button', { name: 'Manage templates' })).toHaveLength(manageable);
});

test('wire templates appear once the accounts are loaded, and a double tap selects a template', async () => {
  // No accounts are given here, unlike in the other tests, so the screen has to fetch them itself
  // before the cards can appear.
  await openScreen('FedwireTemplateSelector', TemplateSelector, undefined, {
    member: 'carl',
    institution: await offersTemplates(),
  });
  const template = await screen.findByRole('radio', { name: /^Timber, monthly/ });
  // The second tap of a double tap is ignored. A later tap deselects the template.
  await fireEvent.press(template);
  await fireEvent.press(template);
  expect(template).toBeChecked();
  // Lets the interval for double taps pass, so that the next tap counts as a separate one.
  await waitOneSecond();
  await fireEvent.press(template);
  expect(template).not.toBeChecked();
});

test('a double tap sends one wire, and an alert appears if no colleague can approve it', async () => {
  // With an empty list of users there is no colleague who could approve the wire, which leads to
  // the alert at the end.
  await bank.disturb({
    path: `organizations/${ORGANISATION.org_uuid}/users`,
    answer: { status: 200, body: { organization_users: [] } },
  });
  const store = await reviewsWire('Freight');
  await press('Continue');
  await reach('FedwireTemplateReview');
  expect(screen.getByText('$980.00')).toBeOnTheScreen();
  const { actions, selectOneFedwireTemplate } = entities.fedwireTemplates;
  const reviewed = selectOneFedwireTemplate(store.getState(), FREIGHT);
  // Changes the version in the store while the review is open. The request must still carry the
  // version that the member has seen, which is checked below.
  store.dispatch(actions.updateOne({ id: FREIGHT, ...reviewed, version_id: 'not reviewed' }));
  const button = screen.getByRole('button', { name: 'Submit' });
  // Both calls happen before React renders again, so a disabled button couldn't stop the second
  // one. This exercises the ref in useReview.
  await act(async () => {
    button.props.onClick?.();
    button.props.onClick?.();
  });
  // Tries to leave right after the press. The outcome must still be shown, and the flow must end
  // at the account.
  await act(async () => navigation.goBack());
  expect(await screen.findByText('Wire submitted for approval.')).toBeOnTheScreen();
  await reach('Account');
  const requests = await bank.requests(SENT);
  // Comparing the whole array also proves that there was a single request. It names the template
  // and its version, while the unchanged amount and memo are left out.
  expect(requests.map(({ body }) => body)).toEqual([{ fedwire_template: FREIGHT, version_id: `${FREIGHT}-1` }]);
  // Amounts are stored in cents, so the $980.00 of the review appear as 98000.
  expect(Object.values(store.getState().wires.byId)).toMatchObject([
    { amount: 98000, memo_1: 'Freight to St. Johnsbury' },
  ]);
  const alert = /until another user has approval permissions/;
  expect(await screen.findByText(alert)).toBeOnTheScreen();
});

test('a wire from a template needs no reason if the institution has configured no reasons', async () => {
  // Has to come before the screen is opened, so that the flow starts with an institution without
  // reasons.
  await bank.describeInstitution({ wire_reason_types: [] });
  await reviewsWire('Timber, monthly');
  await userEvent.clear(screen.getByLabelText('Amount'));
  await userEvent.paste(screen.getByLabelText('Amount'), '$12.34');
  await userEvent.paste(screen.getByLabelText('Memo'), 'Boards');
  await press('Continue');
  await reach('FedwireTemplateReview');
  await press('Submit');
  expect(await screen.findByText('Wire submitted for approval.')).toBeOnTheScreen();
});

/**
 * The body of a definite refusal. Its description is the text that the member is expected to see.
 */
const refusal = { errors: [{ code: 'closed', description: 'It is closed.' }], warnings: [] };

const UNKNOWN = /^The wire .* may have already been posted/;

// After a refusal, the next try is a new wire and needs a new idempotency key. After a cut
// connection, the first wire may exist, so the key must stay the same for the bank to recognise
// the repetition.
test.each<[string, Partial<Disturbance>, notice: string | RegExp, version: string, hasSameKey: boolean]>([
  ['a rejected wire', { answer: { status: 400, body: refusal } }, 'It is closed.', WIRE_TEMPLATE.version_id, false],
  ['an unknown outcome and a change of the template', { connection: 'cut' }, UNKNOWN, 'renamed', true],
])(
  'after %s, the form keeps its values and the wire can be sent again',
  async (_name, disturbance, notice, version_id, hasSameKey) => {
    const store = await reviewsWire('Timber, monthly');
    await userEvent.clear(screen.getByLabelText('Amount'));
    await userEvent.paste(screen.getByLabelText('Amount'), '$12.34');
    await userEvent.paste(screen.getByLabelText('Memo'), 'Boards');
    await press(/^Wire reason/);
    await userEvent.press(await screen.findByRole('menuitem', { name: 'Goods' }));
    await reach('FedwireTemplateDetailsSelector');
    // Used twice, as both tries go through the review again. The second one starts from the form
    // to which the failed one has returned.
    const sends = async () => {
      await press('Continue');
      await reach('FedwireTemplateReview');
      await press('Submit');
    };
    await bank.disturb({ path: SENT, method: 'POST', ...disturbance });
    // The second template has no name, which checks that such a record is stored like the others.
    // JSON drops the undefined property, and toEqual treats a missing property and an undefined
    // one alike.
    const results = [
      { ...WIRE_TEMPLATE, version_id },
      { ...WIRE_TEMPLATE, id: 'nameless', name: undefined },
    ];
    await bank.disturb({ path: 'fedwire_templates/', answer: { status: 200, body: { results } } });
    await sends();
    expect(await screen.findByText(notice)).toBeOnTheScreen();
    await reach('FedwireTemplateDetailsSelector');
    // Waits until the templates have been fetched again, because the second try must use the
    // version from this answer.
    await waitFor(() => expect(entities.fedwireTemplates.selectFedwireTemplates(store.getState())).toEqual(results));
    expect(screen.getByLabelText('Amount')).toHaveDisplayValue('$12.34');
    await sends();
    // The question about a duplicate is expected only after the unknown outcome, where the earlier
    // wire may have gone through.
    if (hasSameKey) {
      await answerDuplicateQuestion('Yes, I am trying again');
    }
    // The renamed template has a new version, so the second request differs from the first one.
    expect(
      await screen.findByText(hasSameKey ? /^The bank already knows your earlier try/ : 'Wire submitted for approval.'),
    ).toBeOnTheScreen();
    const [first, second] = await bank.requests(SENT);
    // The amount, memo and reason must be repeated unchanged, with the version as the one
    // permitted difference. Object turns a missing body into an empty object, so that the spread
    // also satisfies the type checker.
    expect(second?.body).toEqual({ ...Object(first?.body), version_id });
    // Compares the keys with each other rather than with fixed values, because they are generated
    // anew for each review.
    expect(second?.headers['idempotency-key'] === first?.headers['idempotency-key']).toBe(hasSameKey);
  },
);

async function editsATemplate() {
  const { store } = await openScreen('WireTemplates', TemplatesHome, undefined, {
    member: 'carl',
    institution: await offersTemplates(),
    given: [fetchAccounts()],
    below: ['Account'],
    screens: { AddOrEditTemplate },
  });
  // The first menu belongs to the freight template, as the amount of $980.00 below confirms.
  const [menuButton] = await screen.findAllByRole('button', { name: 'More template options' });
  await userEvent.press(menuButton as never);
  await userEvent.press(screen.getByRole('menuitem', { name: 'Edit' }));
  // Waits until the form is filled in, since edits made earlier could be overwritten by the
  // template's values.
  await waitFor(() => expect(screen.getByLabelText('Amount (optional)')).toHaveDisplayValue('$980.00'));
  return store;
}

test('a double tap saves a template once, and an amount of 0 is saved as empty', async () => {
  const store = await editsATemplate();
  await fireEvent.changeText(screen.getByLabelText('Amount (optional)'), '$0.00');
  const { actions, selectOneFedwireTemplate } = entities.fedwireTemplates;
  const template = selectOneFedwireTemplate(store.getState(), FREIGHT);
  // Simulates a use of the template by someone else during the edit. The update touches a field
  // that isn't in the form, and the amount entered before must survive it.
  const usedMeanwhile = { id: FREIGHT, ...template, last_used: '2030-01-01T00:00:00Z' };
  await act(async () => store.dispatch(actions.updateOne(usedMeanwhile)));
  const save = screen.getByRole('button', { name: 'Save' });
  // As with sending a wire, both presses arrive before the next render.
  await act(async () => {
    save.props.onClick?.();
    save.props.onClick?.();
  });
  expect(await screen.findByText('Template updated.')).toBeOnTheScreen();
  await reach('WireTemplates');
  // A new template must start with an empty name, without leftovers from the one just saved.
  await press('+ New template');
  expect(screen.getByLabelText('Template name')).toHaveDisplayValue('');
  const changes = (await bank.requests(`fedwire_templates/${FREIGHT}/`)).map(({ body }) => body);
  // The array has one element, so the second press sent nothing. The entered $0.00 arrives as
  // null, which means no preset amount, and not as 0.
  expect(changes).toMatchObject([{ name: 'Freight, flat rate', amount: null, memo: 'Freight to St. Johnsbury' }]);
});

test('renaming a template keeps the account that a colleague has changed in the meantime', async () => {
  const store = await editsATemplate();
  await fireEvent.changeText(screen.getByLabelText('Template name'), 'Freight');
  const templates = entities.fedwireTemplates.selectFedwireTemplates(store.getState());
  // Stands for the colleague's change, which the bank reports only after the form has been opened.
  const results = templates.map((template) => ({ ...template, source_account: 'birch-payroll' }));
  await bank.disturb({ path: 'fedwire_templates/', answer: { status: 200, body: { results } } });
  await press('Save');
  await reach('WireTemplates');
  const [change] = await bank.requests(`fedwire_templates/${FREIGHT}/`);
  // The name comes from the member's edit and the account from the bank's newer list. The
  // untouched amount stays at 98000 cents.
  expect(change?.body).toMatchObject({ name: 'Freight', source_account: 'birch-payroll', amount: 98000 });
});

test('changing the memo of a renamed template keeps the new name if the bank still lists the old one', async () => {
  const store = await editsATemplate();
  // Captured before the renaming, so this list still contains the old name when the bank returns
  // it.
  const results = entities.fedwireTemplates.selectFedwireTemplates(store.getState());
  await bank.disturb({ path: 'fedwire_templates/', times: 2, answer: { status: 200, body: { results } } });
  await fireEvent.changeText(screen.getByLabelText('Template name'), 'Freight');
  await press('Save');
  await reach('WireTemplates');
  await userEvent.press(screen.getAllByRole('button', { name: 'More template options' })[0] as never);
  await userEvent.press(screen.getByRole('menuitem', { name: 'Edit' }));
  await fireEvent.changeText(screen.getByLabelText('Memo (optional)'), 'To the station');
  await press('Save');
  await reach('WireTemplates');
  // Looks at the last request, that of the second save. It must combine the new memo with the name
  // from the first save, not with the outdated name in the list.
  expect((await bank.requests(`fedwire_templates/${FREIGHT}/`)).at(-1)).toMatchObject({
    body: { name: 'Freight', memo: 'To the station' },
  });
});

test('if saving a template fails, the form shows a colleague’s changes and keeps the member’s edits', async () => {
  const store = await editsATemplate();
  await fireEvent.changeText(screen.getByLabelText('Template name'), 'Freight');
  const templates = entities.fedwireTemplates.selectFedwireTemplates(store.getState());
  const results = templates.map((template) => ({ ...template, memo: 'To the station' }));
  await bank.disturb({ path: 'fedwire_templates/', times: 2, answer: { status: 200, body: { results } } });
  // The refused connection makes the save fail, while the list can still be fetched with the
  // colleague's memo.
  await bank.disturb({ path: `fedwire_templates/${FREIGHT}/`, connection: 'refused' });
  await press('Save');
  // The memo wasn't edited, so it follows the bank. The name was edited, so it keeps the member's
  // text.
  await waitFor(() => expect(screen.getByLabelText('Memo (optional)')).toHaveDisplayValue('To the station'));
  expect(screen.getByLabelText('Template name')).toHaveDisplayValue('Freight');
});

test('a completed save doesn’t navigate back again if the member has already left the form', async () => {
  await editsATemplate();
  // The bank holds its answer back until goOn is called, which leaves time to close the form
  // during the save.
  await bank.disturb({ path: `fedwire_templates/${FREIGHT}/`, method: 'PUT', isHeld: true });
  await press('Save');
  await act(async () => navigation.goBack());
  await bank.goOn();
  expect(await screen.findByText('Template updated.')).toBeOnTheScreen();
  // A second step back would end at the Account route, which lies below the list of templates.
  await reach('WireTemplates');
});

test('a template is marked as updated for five seconds after a change, but not when it first appears', async () => {
  jest.useFakeTimers();
  // The hook reads this variable through the closure, so a new value takes effect with the next
  // rerender.
  let version: string | undefined;
  const { result, rerender } = await renderAppHook(() => modules.wireTemplates.useTemplateUpdated(version));
  const shown: boolean[] = [];
  // Each pair sets a version and then lets time pass. Version 3 arrives 3000 ms after version 2
  // and restarts the period: after another 3000 ms the mark is still shown, although 6000 ms have
  // passed since version 2. After 2500 ms more, version 3 is 5500 ms old and the mark is gone.
  for (const [next, waitMs] of [
    ['1', 0],
    ['2', 3000],
    ['3', 3000],
    ['3', 2500],
  ] as const) {
    version = next;
    await rerender({});
    // Runs inside act, so that the state change of an expired timer is rendered before the result
    // is read.
    await act(async () => jest.advanceTimersByTime(waitMs));
    shown.push(result.current);
  }
  expect(shown).toEqual([false, true, true, false]);
  jest.useRealTimers();
});
