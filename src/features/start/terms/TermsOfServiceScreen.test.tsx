/*
 * Tests the acceptance of updated disclosures through the real navigator, and the sending hook on
 * its own. The practice bank records requests to `terms/`, which shows when an acceptance was
 * really sent. Success is recognised by the tab bar's Transfer button, which appears once the
 * stored user counts as having accepted.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { renderNavigator } from 'testing/renderNavigator';
import { selectUser } from '@/store/slices/session';
import { useReviewAndAcceptTerms } from './useReviewAndAcceptTerms';

const bank = setupPracticeBank();

/**
 * `nora` is a member with unaccepted terms, so her sign-in leads to the disclosures and not to the
 * tab bar.
 */
async function signInAsNora() {
  const { store } = await renderNavigator();
  await screen.findByTestId('login-screen');
  await act(() => signIn(store, 'nora'));
  await screen.findByText('Review updated disclosures');
}

const getAgree = () => screen.getByTestId('terms-of-service-agree-button');
const tick = () => fireEvent.press(screen.getByRole('checkbox'));

test('accepting the terms requires a ticked checkbox, and then shows the tab bar', async () => {
  await signInAsNora();

  await fireEvent.press(getAgree());
  expect(screen.getByText('Required')).toBeVisible();
  await tick();
  expect(screen.queryByText('Required')).toBeNull();
  // Unticking shows the error again without another press on Agree, because the earlier failed try
  // is still counted.
  await tick();
  expect(screen.getByText('Required')).toBeVisible();
  expect(await bank.requests('terms/')).toEqual([]);

  await tick();
  await fireEvent.press(getAgree());
  expect(await screen.findByRole('button', { name: 'Transfer' })).toBeVisible();
  expect(await bank.requests('terms/')).toMatchObject([{ method: 'POST', body: {} }]);
});

test('accepting the terms twice before the next render sends one request', async () => {
  const store = createTestStore();
  await signIn(store, 'nora');
  const { result } = await renderAppHook(useReviewAndAcceptTerms, store);
  // Both calls run before a render, when `loading` is still false for the second one, so only the
  // ref in the hook can stop it. The screen's own check isn't involved here.
  await act(async () => {
    result.current.send();
    result.current.send();
  });
  await waitFor(() => expect(selectUser(store.getState())).toMatchObject({ has_accepted_latest_terms: true }));
  expect(await bank.requests('terms/')).toHaveLength(1);
});

test('a failed acceptance of the terms shows an error, and can be retried', async () => {
  // The disturbance covers one request, as the second press below succeeds.
  await bank.disturb({ path: 'terms/', answer: { status: 500 } });
  await signInAsNora();
  await tick();
  await fireEvent.press(getAgree());
  expect(await screen.findByText('A network error has occurred, please try again later.')).toBeVisible();
  expect(screen.getByRole('checkbox')).toBeChecked();
  // The button is disabled while the request runs, so a press before this point would be lost.
  await waitFor(() => expect(getAgree()).toBeEnabled());
  await fireEvent.press(getAgree());
  expect(await screen.findByRole('button', { name: 'Transfer' })).toBeVisible();
});
