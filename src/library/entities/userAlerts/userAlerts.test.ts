/*
 * Checks that saved alerts stay right when the server's answer to a change is lost or out of date.
 * The tests start from one alert stored with the channel `sms`, while the form values in `SHOWN`
 * say `push`, so the final channel reveals whether a change saved just the edited fields or the
 * whole form. Each fault is set up with `bank.disturb` before the request that has to meet it.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { useChangeUserAlert, useCreateUserAlert, useGetUserAlerts } from './hooks';
import { selectAllAlerts } from './selectors';

const bank = setupPracticeBank();

const SHOWN = {
  alertKey: 'low_available_balance',
  thresholdAmount: 50,
  rrule: null,
  deliveryChannels: ['push'],
  subscribedAccounts: [],
};

const useRequests = () => ({
  create: useCreateUserAlert(),
  change: useChangeUserAlert(),
  list: useGetUserAlerts({ alertPartition: 'account' }),
});

/** Creates an alert whose delivery channel differs from the one that the member sees. */
async function createAlert() {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(useRequests, store);
  await act(async () => result.current.create.send('account', { ...SHOWN, deliveryChannels: ['sms'] }));
  await waitFor(() => expect(selectAllAlerts(store.getState())).toHaveLength(1));
  const [alert] = selectAllAlerts(store.getState());
  // `listAlerts` reads the store anew on each call, while `alert` stays the record from before the
  // changes.
  return { alert, id: alert?.id ?? '', result, listAlerts: () => selectAllAlerts(store.getState()) };
}

test('a change of an alert succeeds if the server made it and only the response was lost', async () => {
  const { id, result, listAlerts } = await createAlert();
  await bank.disturb({ path: `alerts/account/${id}/`, method: 'PUT', connection: 'cut' });
  const callbacks = { onSuccess: jest.fn(), onError: jest.fn() };
  await act(async () => result.current.change.send('account', id, { ...SHOWN, thresholdAmount: 70 }, callbacks, SHOWN));
  await waitFor(() => expect(callbacks.onSuccess).toHaveBeenCalled());
  // `deliveryChannels` is equal in the new and the shown values, so it doesn't count as an edit
  // and the stored `sms` survives.
  expect(listAlerts()).toMatchObject([{ threshold_amount: 70, delivery_channels: ['sms'] }]);
  expect(callbacks.onError).not.toHaveBeenCalled();
});

// With `SHOWN` as the baseline, only the threshold is an edit and `sms` stays. Without a baseline
// the whole form is saved, so `push` replaces it.
test.each([
  ['a second change of an alert keeps the first one', SHOWN, ['sms']],
  ['a change of an alert keeps the one that was saved in the background', undefined, ['push']],
])('%s if the server doesn’t return it yet', async (_name, shown, delivery_channels) => {
  const { alert, id, result, listAlerts } = await createAlert();
  // Two reads of the alert return the old record, with threshold 50.
  await bank.disturb({ path: `alerts/account/${id}/`, method: 'GET', times: 2, answer: { status: 200, body: alert } });
  const first = { ...SHOWN, thresholdAmount: 70 };
  await act(async () => result.current.change.send('account', id, first, {}, shown));
  await waitFor(() => expect(listAlerts()).toMatchObject([{ threshold_amount: 70 }]));
  await bank.disturb({ path: 'alerts/account/', answer: { status: 200, body: { results: [alert] } } });
  await act(async () => result.current.list.send());
  await waitFor(() => expect(result.current.list.status).toBe('success'));
  // The stale list still says 50, and must not undo the change to 70.
  expect(listAlerts()).toMatchObject([{ threshold_amount: 70 }]);
  const second = { ...first, subscribedAccounts: ['ada-checking'] };
  // With `first` as the baseline only the accounts differ, so the 70 has to come from the earlier
  // change.
  await act(async () => result.current.change.send('account', id, second, {}, first));
  const expected = { threshold_amount: 70, subscribed_accounts: ['ada-checking'], delivery_channels };
  await waitFor(() => expect(listAlerts()).toMatchObject([expected]));
});
