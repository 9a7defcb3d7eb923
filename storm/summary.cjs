const { readFileSync, rmSync, writeFileSync } = require('node:fs');

const { STORM_COUNTS } = process.env;

/** Jest reporter that prints the totals of all tests in one line. */
module.exports = class {
  onRunStart() {
    writeFileSync(STORM_COUNTS, '');
  }

  onRunComplete(_contexts, { numTotalTests, numFailedTests, startTime }) {
    const counts = readFileSync(STORM_COUNTS, 'utf8')
      .split('\n')
      .map((line) => line.split(' ').map(Number));
    rmSync(STORM_COUNTS);
    const sum = (index) => counts.reduce((total, line) => total + (line[index] ?? 0), 0);
    const minutes = Math.round((Date.now() - startTime) / 60_000);
    const line = [
      `The storm is over: ${sum(0)} payments, ${sum(1)} of them done, ${sum(2)} of them faulty`,
      `${numTotalTests} tests, ${numFailedTests} of them failed`,
      `${minutes} minutes.`,
    ].join('; ');
    // Prints the line after Jest's own summary.
    process.once('exit', () => process.stdout.write(`\n${line}\n`));
  }
};
