/*
 * Presses feed rows and action rows as a user would, and checks which callbacks run. The first
 * test collects the row's callback and the analytics call in one array, so a single comparison
 * covers both their order and the absence of other calls.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { renderInApp } from 'testing/renderApp';
import { analytics } from '@/platform/analytics';
import { ActionItemRow, ActionItemRowToggle } from './ActionItemRow';
import { List } from './List';

afterEach(() => jest.restoreAllMocks());

test('pressing a row calls `onPress` and then logs an event, and a row without `onPress` does nothing', async () => {
  const calls: string[] = [];
  jest.spyOn(analytics, 'logEvent').mockImplementation((name) => calls.push(name));
  const row = { subHeader: '3825', amount: '$1.00', eventName: 'tap_account' };
  await renderInApp(
    <List
      rows={[
        { ...row, key: '1', header: 'Checking', onPress: () => calls.push('opened') },
        { ...row, key: '2', header: 'Savings', percentage: 12 },
      ]}
    />,
  );
  // This row has no `onPress` and is therefore disabled. If the press got through, its event would
  // be the first entry in `calls` and the last assertion would fail.
  await userEvent.press(screen.getByText('Savings'));
  expect(screen.getByText('12%')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: /^Checking/ }));
  expect(calls).toEqual(['opened', 'tap_account']);
});

test('a disabled action ignores presses, and a switch moves only when `isSwitchActive` changes', async () => {
  const onPress = jest.fn();
  const item = { icon: 'lock', label: 'Lock card', description: 'Nobody can pay with it', onPress };
  const toggle = { accessibilityLabel: 'Lock', accessibilityHint: '', testID: 'lock', isSwitchDisabled: false };
  await renderInApp(
    <>
      <ActionItemRow {...item} disabled />
      <ActionItemRowToggle {...item} {...toggle} isSwitchActive={false} />
    </>,
  );
  await userEvent.press(screen.getByRole('button', { name: /^Lock card/ }));
  expect(onPress).not.toHaveBeenCalled();
  const lock = screen.getByRole('switch', { name: 'Lock' });
  // Both rows share `onPress`, and the disabled one has added no call, so the single call counted
  // below comes from the switch.
  await userEvent.press(lock);
  expect(onPress).toHaveBeenCalledTimes(1);
  // `isSwitchActive` is still false, so the switch must not move by itself after the press.
  expect(lock).not.toBeChecked();
});
