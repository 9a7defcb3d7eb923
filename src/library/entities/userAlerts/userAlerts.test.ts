import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { useChangeUserAlert, useCreateUserAlert } from './hooks';
import { selectAllAlerts } from './selectors';

const bank = setupPracticeBank();

test('a change of an alert succeeds if the server made it and only the response was lost', async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(() => ({ create: useCreateUserAlert(), change: useChangeUserAlert() }), store);
  const shown = {
    alertKey: 'low_available_balance',
    thresholdAmount: 50,
    rrule: null,
    deliveryChannels: ['push'],
    subscribedAccounts: [],
  };
  await act(async () => result.current.create.send('account', { ...shown, deliveryChannels: ['sms'] }));
  await waitFor(() => expect(selectAllAlerts(store.getState())).toHaveLength(1));
  const id = selectAllAlerts(store.getState())[0]?.id ?? '';

  await bank.disturb({ path: `alerts/account/${id}/`, method: 'PUT', connection: 'cut' });
  const callbacks = { onSuccess: jest.fn(), onError: jest.fn() };
  await act(async () => result.current.change.send('account', id, { ...shown, thresholdAmount: 70 }, callbacks, shown));
  await waitFor(() => expect(callbacks.onSuccess).toHaveBeenCalled());
  expect(selectAllAlerts(store.getState())).toMatchObject([{ threshold_amount: 70, delivery_channels: ['sms'] }]);
  expect(callbacks.onError).not.toHaveBeenCalled();
});

test('a second change of an alert keeps the first one if the server still returns the alert from before', async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(() => ({ create: useCreateUserAlert(), change: useChangeUserAlert() }), store);
  const shown = {
    alertKey: 'low_available_balance',
    thresholdAmount: 50,
    rrule: null,
    deliveryChannels: ['push'],
    subscribedAccounts: [],
  };
  await act(async () => result.current.create.send('account', { ...shown, deliveryChannels: ['sms'] }));
  await waitFor(() => expect(selectAllAlerts(store.getState())).toHaveLength(1));
  const [alert] = selectAllAlerts(store.getState());
  const id = alert?.id ?? '';

  await bank.disturb({ path: `alerts/account/${id}/`, method: 'GET', times: 2, answer: { status: 200, body: alert } });
  const first = { ...shown, thresholdAmount: 70 };
  await act(async () => result.current.change.send('account', id, first, {}, shown));
  await waitFor(() => expect(selectAllAlerts(store.getState())).toMatchObject([{ threshold_amount: 70 }]));
  const second = { ...first, subscribedAccounts: ['ada-checking'] };
  await act(async () => result.current.change.send('account', id, second, {}, first));
  await waitFor(() =>
    expect(selectAllAlerts(store.getState())).toMatchObject([
      { threshold_amount: 70, subscribed_accounts: ['ada-checking'], delivery_channels: ['sms'] },
    ]),
  );
});
