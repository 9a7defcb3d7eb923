/*
 * Checks the inline switcher, its drawer and the toast after a switch together, on one test store
 * per test. Members are signed in by dispatching `receiveSession`, and the last to sign in is the
 * active one. Toasts are read from the store and not from the screen.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { createTestStore, renderAppHook } from 'testing/renderApp';
import type { AppStore } from '@/store/setupStore';
import { selectToasts } from '@/store/slices/toasts';
import { receiveSession } from '@/store/thunks/session';
import { InlineLoginSwitcher } from './InlineLoginSwitcher';
import { useProfileSwitch } from './useProfileSwitch';

/**
 * The members cover three kinds of display name: first and last name, an organization name in
 * capitals that is shown as "Birch & Sons", and a bare username that is shown masked.
 */
const MEMBERS = {
  ada: { id: '1', username: 'ada', first_name: 'Ada', last_name: 'Lindqvist' },
  carl: { id: '2', username: 'carl', org_name: 'BIRCH & SONS' },
  // The bank only has a username for this member.
  test: { id: '3', username: 'test.tom' },
};
type Name = keyof typeof MEMBERS;

function signIn(store: AppStore, name: Name): void {
  const tokens = { token_type: 'Bearer', access_token: 'T', secret: 'S', refresh_token: 'R' };
  store.dispatch(receiveSession({ ...tokens, user: MEMBERS[name] }));
}

/** Signs the members in one after the other, and renders the profile switcher for the last one. */
async function showSwitcher(...names: Name[]): Promise<AppStore> {
  const store = createTestStore();
  // The order matters: it decides which profile is active and how the rows are sorted.
  for (const name of names) {
    signIn(store, name);
  }
  await openScreen('MoreModal', InlineLoginSwitcher, undefined, { store });
  return store;
}

test('the name of the only member on the device is a heading, not a button', async () => {
  await showSwitcher('ada');
  expect(screen.getByRole('header', { name: 'Logged in as' })).toHaveAccessibilityValue({ text: 'Ada Lindqvist' });
  expect(screen.queryByRole('button', { name: 'Logged in as' })).toBeNull();
});

// Each case gives the title, the members who sign in after the selection, and the names expected
// in toasts. In the second case, the sign-in of `test` clears the stored profile, so Ada's sign-in
// after it finds nothing to announce.
test.each<[string, Name[], string[]]>([
  ['shows one toast after the sign-in to the selected profile', ['ada'], ['Ada Lindqvist']],
  ['shows no toast if a different member signs in first', ['test', 'ada'], []],
])('a profile switch %s', async (_name, signingIn, greeted) => {
  const store = await showSwitcher('test', 'ada', 'carl');
  await userEvent.press(screen.getByRole('button', { name: 'Logged in as' }));
  const rows = screen.getAllByRole('menuitem').map((row) => row.props.accessibilityLabel);
  // Carl signed in last and comes first, so the rows run from the latest sign-in to the earliest.
  expect(rows).toEqual(['Birch & Sons', 'Ada Lindqvist', 'test.*******']);
  await userEvent.press(screen.getByRole('menuitem', { name: 'Ada Lindqvist' }));
  // Selecting a profile makes Ada the session's user but leaves no access token, so she still has
  // to sign in.
  expect(store.getState().session).toMatchObject({ user: { username: 'ada' }, tokens: { access: { value: null } } });

  const { result } = await renderAppHook(useProfileSwitch, store);
  for (const name of signingIn) {
    await act(async () => {
      signIn(store, name);
      // Called twice on purpose. The first call clears the stored profile, so the second must not
      // add another toast.
      result.current();
      result.current();
    });
  }
  const messages = Object.values(selectToasts(store.getState())).map(({ message }) => message);
  expect(messages).toEqual(greeted.map((name) => `You've been logged into your ${name} profile`));
});
