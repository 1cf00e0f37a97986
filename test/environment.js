const preset = require('jest-expo/jest-preset');

// Node takes longer to clear a worker's memory away than Jest waits for it.
process.once('exit', (code) => process.reallyExit(code));

module.exports = require(preset.testEnvironment);
