import { act } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { renderAppHook } from 'testing/renderApp';
import { refreshResources, useL10n } from '.';

const bank = setupPracticeBank();

test('a text is the one written in the application until the server words it otherwise', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { result, store } = await renderAppHook(useL10n);
  const greet = () => result.current.l10n.getString('feed-title-greeting', { name: 'Ada' }, 'Hello, Ada');
  expect(greet()).toBe('Hello, Ada');

  const body = 'broken =\nfeed-title-greeting = Welcome back, { $name }';
  await bank.disturb({ path: 'translations/app/default', answer: { status: 200, body } });
  await act(() => store.dispatch(refreshResources()));
  expect(greet()).toBe('Welcome back, \u2068Ada\u2069');

  await bank.disturb({ path: 'translations/app/default', connection: 'refused' });
  await act(() => store.dispatch(refreshResources()));
  expect(greet()).toBe('Welcome back, \u2068Ada\u2069');
});
