import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { renderNavigator } from 'testing/renderNavigator';

const bank = setupPracticeBank();

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});

const getAgree = () => screen.getByTestId('terms-of-service-agree-button');
const tick = () => fireEvent.press(screen.getByRole('checkbox'));

test('a member ticks the box and agrees once, however quickly they press, and reaches the tabs', async () => {
  const store = createTestStore();
  await signIn(store, 'nora');
  await renderNavigator(store);
  await screen.findByText('Review updated disclosures');

  await fireEvent.press(getAgree());
  expect(screen.getByText('Required')).toBeVisible();
  await tick();
  expect(screen.queryByText('Required')).toBeNull();
  await tick();
  expect(screen.getByText('Required')).toBeVisible();
  expect(await bank.requests('terms/')).toEqual([]);

  await tick();
  await Promise.all([fireEvent.press(getAgree()), fireEvent.press(getAgree())]);
  expect(await screen.findByRole('button', { name: 'Transfer' })).toBeVisible();
  expect(await bank.requests('terms/')).toMatchObject([{ method: 'POST', body: {} }]);
});

test('a failure is told, and the member may agree again', async () => {
  await bank.disturb({ path: 'terms/', answer: { status: 500 } });
  const store = createTestStore();
  await signIn(store, 'nora');
  await renderNavigator(store);
  await screen.findByText('Review updated disclosures');
  await tick();
  await fireEvent.press(getAgree());
  expect(await screen.findByText('A network error has occurred, please try again later.')).toBeVisible();
  expect(screen.getByRole('checkbox')).toBeChecked();
  await waitFor(() => expect(getAgree()).toBeEnabled());
  await fireEvent.press(getAgree());
  expect(await screen.findByRole('button', { name: 'Transfer' })).toBeVisible();
});
