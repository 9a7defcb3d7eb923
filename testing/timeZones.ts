import { runInThisContext } from 'node:vm';

/** The test runner's `process`. Test files only have a copy, in which a change of `TZ` has no effect. */
const runner: NodeJS.Process = runInThisContext('process');

/** Runs the tests in time zones whose calendar day begins later than the server's, earlier, and at the same time. */
export function inEachTimeZone(defineTests: () => void): void {
  const usual = runner.env.TZ;
  const setZone = (zone?: string) => {
    runner.env.TZ = zone;
  };
  describe.each(['America/New_York', 'Pacific/Guam', 'UTC'])('in %s', (zone) => {
    beforeAll(() => setZone(zone));
    afterAll(() => setZone(usual));
    // Rows of `test.each` can contain dates, which are created at this point.
    setZone(zone);
    defineTests();
    setZone(usual);
  });
}
