const { testEnvironment } = require('jest-expo/ios/jest-preset');
const { becomePhoneEngine } = require('./phoneEngine.cjs');

const Environment = require(testEnvironment);

// Jest gives a worker half a second to end and then takes it for one that leaks. Giving back a worker's memory piece by
// piece takes longer, so the system does it at once.
if (process.send) {
  process.once('exit', (status) => process.reallyExit(status));
}

/** What the application still waits for when the last test of a file is over, nobody waits for. */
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
