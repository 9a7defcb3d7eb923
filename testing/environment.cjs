const { testEnvironment } = require('jest-expo/ios/jest-preset');
const { becomePhoneEngine } = require('./phoneEngine.cjs');

const Environment = require(testEnvironment);

// Jest reports a worker as leaking if it takes longer than 500 ms to exit. Node.js needs longer to free the worker's
// memory, so `reallyExit` leaves that to the operating system.
if (process.send) {
  process.once('exit', (status) => process.reallyExit(status));
}

/** Test environment that cancels pending timeouts of the app after the last test of a file. */
module.exports = class extends Environment {
  constructor(...given) {
    super(...given);
    becomePhoneEngine(this.global);
    const { setTimeout } = this.global;
    const start = (...call) => {
      const timer = setTimeout(...call);
      this.timers.add(timer);
      return timer;
    };
    this.timers = new Set();
    this.global.setTimeout = Object.assign(start, setTimeout);
  }

  async teardown() {
    this.timers.forEach(clearTimeout);
    await super.teardown();
  }
};
