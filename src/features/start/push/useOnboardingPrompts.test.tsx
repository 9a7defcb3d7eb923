/*
 * Runs `useOnboardingPrompts` on a signed-in store against a fake phone and a practice bank, and
 * checks what reaches the `push_devices` endpoint. The fake phone supplies the permission answer
 * and the token listeners, and is reset before each test, so a test must set its answer before the
 * hook is rendered.
 */
import { act, waitFor } from '@testing-library/react-native';
import { getPhoneMemory, resetPhoneMemory } from 'testing/phoneMemory';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { lock } from '@/store/thunks/session';
import { useOnboardingPrompts } from './useOnboardingPrompts';

const bank = setupPracticeBank();

beforeEach(resetPhoneMemory);
// Assigned once when the module loads, not in `beforeEach`, so the tests below share this value.
Object.assign(buildConfiguration, { GOOGLE_SERVICES_FILE_IOS: 'maple_river/GoogleService-Info.plist' });

async function arriveAtFeed() {
  const store = createTestStore();
  await signIn(store);
  return renderAppHook(useOnboardingPrompts, store);
}

const registrations = async () => (await bank.requests('push_devices')).map(({ body }) => body);
const registration = (registration_id: string, active: boolean) => ({
  active,
  registration_id,
  cloud_message_type: 'FCM',
  type: 'ios',
});

// The first column just completes the test title. The permission answer must come back as the
// `active` flag, and a denial still registers the device.
test.each([
  ['active if the member allows them', 'granted', true],
  ['inactive if the member denies them', 'denied', false],
] as const)('a device is registered once for push notifications, as %s', async (_word, answer, active) => {
  getPhoneMemory().pushMessages.answer = answer;
  await arriveAtFeed();
  await waitFor(async () => expect(await registrations()).toEqual([registration('token-1', active)]));
});

test('a new push token is registered while the member is signed in', async () => {
  const { pushMessages } = getPhoneMemory();
  const receive = (token: string) =>
    act(async () => {
      for (const tell of pushMessages.tokenListeners) {
        tell(token);
      }
    });
  const { store } = await arriveAtFeed();
  // Waiting for the first registration makes the later count of two mean exactly one more request.
  await waitFor(async () => expect(await registrations()).toHaveLength(1));
  // This token must be skipped: the first registration plus `token-2` gives two requests, and
  // sending this one would give three.
  await receive('unregistered');
  await receive('token-2');
  await waitFor(async () => expect(await registrations()).toHaveLength(2));
  expect(await registrations()).toContainEqual(registration('token-2', true));

  // Locking ends the signed-in state, so the effect's cleanup has to remove the token listener.
  await act(async () => store.dispatch(lock()));
  expect(pushMessages.tokenListeners.size).toBe(0);
});

test('a member who leaves the feed immediately is not asked for push permission', async () => {
  // These three stay real so that promise-based work such as the sign-in can still finish while
  // timeouts are faked.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const { unmount } = await arriveAtFeed();
  await unmount();
  jest.advanceTimersByTime(1000);
  jest.useRealTimers();
  expect(getPhoneMemory().pushMessages.permission).toBe('undetermined');
});
