const { tmpdir } = require('node:os');
const { join } = require('node:path');
const tests = require('../jest.config.cjs');

const { env } = process;

// Each test file appends its counts to this file, and summary.cjs adds them up.
env.STORM_COUNTS = join(tmpdir(), `storm-${process.pid}`);

module.exports = {
  ...tests,
  rootDir: '..',
  testMatch: ['<rootDir>/storm/*.storm.ts'],
  reporters: ['default', '<rootDir>/storm/summary.cjs'],
  moduleNameMapper: {
    ...tests.moduleNameMapper,
    // The development build is slow, because it checks the whole state before and after each action.
    '^@reduxjs/toolkit$': '<rootDir>/node_modules/@reduxjs/toolkit/dist/cjs/redux-toolkit.production.min.cjs',
  },
  // A payment takes 0.2 seconds, or up to 2 seconds on a busy machine.
  testTimeout: 60_000 + Number(env.STORM_PAYMENTS ?? 1000) * 2000,
  // Payments wait half of the time.
  maxWorkers: '100%',
};
