import { buildConfiguration } from '@/platform/buildConfiguration';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records';
import { FULL_SCOPE } from '../practice-bank/areas/tokens/records';
import { type RunningBank, startBank } from '../practice-bank/startBank';

/** Starts a new practice bank for each test of the file. A test fails if the bank has logged an error. */
export function setupPracticeBank(): RunningBank {
  const running = {} as RunningBank;
  beforeEach(async () => {
    Object.assign(running, await startBank({ port: Number(new URL(buildConfiguration.API_URL ?? '').port) }));
  });
  afterEach(async () => {
    const complaints = await running.complaints();
    // A failed assertion must not keep the bank running, which would block the port for the next test.
    await running.close();
    expect(complaints).toEqual([]);
  });
  return running;
}

/** Returns the payload with which the app signs in. */
export function passwordGrant(username: string) {
  const { CLIENT_ID: client_id } = buildConfiguration;
  return { grant_type: 'password', client_id, scope: FULL_SCOPE, username, password: PRACTICE_PASSWORD };
}
