/*
 * Checks the greeting's periods and name, then how the announcement expands, collapses, closes and
 * returns. The component tests change the institution in a test store and look at the rendered
 * result. Text heights are simulated with contentSizeChange events, because the test renderer
 * performs no layout.
 */
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderInApp, setInstitution } from 'testing/renderApp';
import { Announcement } from './Announcement';
import { Greeting } from './Greeting';
import { getDayPeriod } from './useGreetingsContainer';

setupPracticeBank();

// The rows lie in pairs one minute apart, around the changes at 02:00, 12:00 and 18:00.
test.each([
  ['01:59', 'evening'],
  ['02:00', 'morning'],
  ['11:59', 'morning'],
  ['12:00', 'afternoon'],
  ['17:59', 'afternoon'],
  ['18:00', 'evening'],
])('the greeting at %s is for the %s', (time, period) => {
  // A date string with a time but no offset is read as local time, which matches getHours.
  expect(getDayPeriod(new Date(`2024-05-01T${time}:00`))).toBe(period);
});

test('the greeting contains the member’s name, unless the institution has disabled that', async () => {
  const { store } = await openScreen('Feed', () => <Greeting />, undefined, { member: 'ada' });
  // The period depends on the clock during the run, so the pattern accepts all three.
  expect(screen.getByText(/^Good (morning|afternoon|evening), Ada$/)).toBeOnTheScreen();
  await act(async () => setInstitution(store, { features: { quelm_disable_customized_greeting: true } }));
  expect(screen.getByText(/^Good (morning|afternoon|evening)$/)).toBeOnTheScreen();
});

/**
 * Dimensions is global, so each announcement test sets its own scale first.
 */
function setTextSize(fontScale: number) {
  Dimensions.set({ window: { ...Dimensions.get('window'), fontScale } });
}

test('at a large font size, the announcement is expanded at first and can be collapsed', async () => {
  // On iOS, the application limits the font scale to 1.25.
  setTextSize(2);
  const store = createTestStore();
  setInstitution(store, { announcement: 'We are moving.' });
  await renderInApp(<Announcement />, store);
  const text = screen.getByTestId('announcement-scroll-view');
  // 46 is just above the collapsed height, which is 36 at scale 1 and 36 × 1.25 = 45 here.
  await fireEvent(text, 'contentSizeChange', 300, 46);
  expect(text).not.toHaveStyle({ maxHeight: 45 });
  await userEvent.press(screen.getByText('Less'));
  expect(text).toHaveStyle({ maxHeight: 45 });
});

test('a long announcement can be expanded, and a closed one stays hidden until its text changes', async () => {
  setTextSize(1);
  const store = createTestStore();
  const announce = (announcement: string) => act(async () => setInstitution(store, { announcement }));
  await renderInApp(<Announcement />, store);
  await announce('');
  expect(screen.queryByTestId('feed-announcement')).toBeNull();
  await announce('We are **moving**.');

  const text = screen.getByTestId('announcement-scroll-view');
  const measure = (height: number) => fireEvent(text, 'contentSizeChange', 300, height);
  // An excess of 0.9 over the collapsed height of 36 brings up no button, but a full unit does.
  await measure(36.9);
  expect(screen.queryByText('More')).toBeNull();
  await measure(37);
  expect(text).toHaveStyle({ maxHeight: 36 });
  await userEvent.press(screen.getByText('More'));
  expect(text).not.toHaveStyle({ maxHeight: 36 });
  expect(screen.getByText('Less')).toBeOnTheScreen();

  await userEvent.press(screen.getByRole('button', { name: 'Close announcement' }));
  // Sending the same text again must not reopen the closed announcement.
  await announce('We are **moving**.');
  expect(screen.queryByTestId('feed-announcement')).toBeNull();
  await announce('We have moved.');
  expect(screen.getByText('We have moved.')).toBeOnTheScreen();
  // The different text in between has cleared the remembered closed text, so the first one is
  // shown again.
  await announce('We are **moving**.');
  expect(screen.getByTestId('feed-announcement')).toBeOnTheScreen();
});
