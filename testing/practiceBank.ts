import { buildConfiguration } from '@/platform/buildConfiguration';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records';
import { type RunningBank, startBank } from '../practice-bank/startBank';

/** Gives each test of the file a fresh bank where the application expects its server, and hears its complaints. */
export function setupPracticeBank(): RunningBank {
  const running = {} as RunningBank;
  beforeEach(async () => {
    Object.assign(running, await startBank({ port: Number(new URL(buildConfiguration.API_URL ?? '').port) }));
  });
  afterEach(async () => {
    expect(await running.complaints()).toEqual([]);
    await running.close();
  });
  return running;
}

/** The body of the password grant, as the application sends it. */
export function passwordGrant(username: string) {
  return { grant_type: 'password', client_id: buildConfiguration.CLIENT_ID, username, password: PRACTICE_PASSWORD };
}
