/*
 * Tests how the institution record is loaded, using the hooks, a test store and a practice bank
 * whose answers can be replaced or held back. The tests check both what `send` resolves with and
 * what the store contains afterwards, including after failures, a malformed field and overlapping
 * requests. The last test calls a selector directly, without any request.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import type { InstitutionMode } from './api';
import { useFetchInstitution, useInstitution } from './hooks';
import type { InstitutionRecord } from './institution';
import { selectVAFItems } from './selectors';

const bank = setupPracticeBank();

/**
 * Joins the request state and the stored record, so one rendered hook shows both.
 */
function useLoadedInstitution() {
  return { ...useFetchInstitution(), institution: useInstitution() };
}

/**
 * Without a mode, `send` asks for the private record. Awaiting it inside act applies the resulting
 * updates before the expectations run.
 */
async function load(result: { current: ReturnType<typeof useLoadedInstitution> }, mode?: InstitutionMode) {
  let loaded: InstitutionRecord | undefined;
  await act(async () => {
    loaded = await result.current.send(mode);
  });
  return loaded;
}

test('the institution’s announcement is loaded for signed-in members, but is not in the public record', async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(useLoadedInstitution, store);
  expect(result.current).toMatchObject({ institution: null, hasData: false });
  expect(await load(result, 'public')).not.toHaveProperty('announcement');
  expect(await load(result)).toHaveProperty('announcement');
  expect(result.current).toMatchObject({ institution: { name: 'Maple River' }, hasData: true });
});

// Status 200 is not enough for success: a body without `institution` has to end like a server
// error.
test.each([
  ['an error response', { status: 500, body: {} }],
  ['a response without a record', { status: 200, body: {} }],
])('%s resolves with undefined and keeps the stored institution', async (_name, answer) => {
  const { result } = await renderAppHook(useLoadedInstitution);
  // Stores a record first, so the test can tell that the failure doesn't clear it.
  await load(result, 'public');
  await bank.disturb({ path: 'institution', answer });
  expect(await load(result, 'public')).toBeUndefined();
  await waitFor(() => expect(result.current).toMatchObject({ error: true, institution: { name: 'Maple River' } }));
});

test('an institution name that is not a string is dropped', async () => {
  // Only the malformed long_name is dropped, while the valid name stays. toStrictEqual would also
  // notice a long_name key left behind as undefined.
  const institution = { name: 'Maple River', long_name: { en: 'Maple River Credit Union' } };
  await bank.disturb({ path: 'institution', answer: { status: 200, body: { institution } } });
  const { result } = await renderAppHook(useLoadedInstitution);
  await load(result, 'public');
  expect(result.current.institution).toStrictEqual({ name: 'Maple River' });
});

test('a late response with the public institution record does not replace the record for signed-in members', async () => {
  const { result, store } = await renderAppHook(useLoadedInstitution);
  await bank.disturb({ path: 'institution', isHeld: true });
  // The promise is kept rather than awaited at once, because the response is held until goOn,
  // after sign-in.
  let early: Promise<unknown> = Promise.resolve();
  await act(async () => {
    early = result.current.send('public');
    await signIn(store);
  });
  await bank.goOn();
  expect(await load(result)).toHaveProperty('announcement');
  // The outdated public request still settles, so its caller isn't left waiting.
  expect(await early).toBeUndefined();
  expect(result.current.institution).toHaveProperty('announcement');
});

test('the last of two embedded applications with the same name is used', () => {
  const [older, newer] = [
    { uuid: '1', client_id: 'a', name: 'Chat' },
    { uuid: '2', client_id: 'b', name: 'Chat' },
  ];
  const { institution } = createTestStore().getState();
  // Without a stored institution, the result is an empty object rather than null.
  expect(selectVAFItems({ institution })).toEqual({});
  // Items are keyed by name, so both apps compete for 'Chat' and the later one, uuid 2, wins.
  expect(selectVAFItems({ institution: { ...institution, data: { apps: [older, newer] } } })).toEqual({
    Chat: { app: newer },
  });
});
