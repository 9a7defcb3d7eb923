const { tmpdir } = require('node:os');
const { join } = require('node:path');
const tests = require('../jest.config.cjs');

const { env } = process;

// Each file adds a line to it, and the summary adds them up.
env.STORM_COUNTS = join(tmpdir(), `storm-${process.pid}`);

module.exports = {
  ...tests,
  rootDir: '..',
  testMatch: ['<rootDir>/storm/*.storm.ts'],
  reporters: ['default', '<rootDir>/storm/summary.cjs'],
  moduleNameMapper: {
    ...tests.moduleNameMapper,
    // A development build looks through the whole state before and after each action.
    '^@reduxjs/toolkit$': '<rootDir>/node_modules/@reduxjs/toolkit/dist/cjs/redux-toolkit.production.min.cjs',
  },
  // A payment takes a fifth of a second, on a busy machine two.
  testTimeout: 60_000 + Number(env.STORM_PAYMENTS ?? 1000) * 2000,
  // Half of the time a payment only waits.
  maxWorkers: '100%',
};
