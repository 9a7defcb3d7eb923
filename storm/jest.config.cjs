const tests = require('../jest.config.cjs');

module.exports = {
  ...tests,
  rootDir: '..',
  testMatch: ['<rootDir>/storm/*.storm.ts'],
  // A payment takes a third of a second, on a busy machine two.
  testTimeout: 60_000 + Number(process.env.STORM_PAYMENTS ?? 1000) * 2000,
  maxWorkers: 2,
};
