const tests = require('../jest.config.cjs');

module.exports = {
  ...tests,
  rootDir: '..',
  testMatch: ['<rootDir>/storm/*.storm.ts'],
  testTimeout: 15 * 60 * 1000,
  maxWorkers: 2,
};
