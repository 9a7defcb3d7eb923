import { buildConfiguration } from '@/platform/buildConfiguration';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records';
import { FULL_SCOPE } from '../practice-bank/areas/tokens/records';
import { type RunningBank, startBank } from '../practice-bank/startBank';

/** Gives each test of the file a fresh bank where the application expects its server, and hears its complaints. */
export function setupPracticeBank(): RunningBank {
  const running = {} as RunningBank;
  beforeEach(async () => {
    Object.assign(running, await startBank({ port: Number(new URL(buildConfiguration.API_URL ?? '').port) }));
  });
  afterEach(async () => {
    const complaints = await running.complaints();
    // Also after a failure, or no further test gets a bank.
    await running.close();
    expect(complaints).toEqual([]);
  });
  return running;
}

/** The body of the password grant, as the application sends it. */
export function passwordGrant(username: string) {
  const { CLIENT_ID: client_id } = buildConfiguration;
  return { grant_type: 'password', client_id, scope: FULL_SCOPE, username, password: PRACTICE_PASSWORD };
}
