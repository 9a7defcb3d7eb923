const { testEnvironment } = require('jest-expo/ios/jest-preset');

// Jest gives a worker half a second to end and then takes it for one that leaks. Giving back a worker's memory piece by
// piece takes longer, so the system does it at once.
if (process.send) {
  process.once('exit', (status) => process.reallyExit(status));
}

module.exports = require(testEnvironment);
