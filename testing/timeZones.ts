import { runInThisContext } from 'node:vm';

/** The process that runs the tests. Theirs is a copy, which no clock listens to. */
const runner: NodeJS.Process = runInThisContext('process');

/** Runs the tests on phones whose calendar day begins after, before and with that of the server. */
export function inEachTimeZone(defineTests: () => void): void {
  const usual = runner.env.TZ;
  const setZone = (zone?: string) => {
    runner.env.TZ = zone;
  };
  describe.each(['America/New_York', 'Pacific/Guam', 'UTC'])('in %s', (zone) => {
    beforeAll(() => setZone(zone));
    afterAll(() => setZone(usual));
    // Rows of a table may hold dates, which are made now.
    setZone(zone);
    defineTests();
    setZone(usual);
  });
}
