const preset = require('jest-expo/jest-preset');

// Node takes longer to clear a worker's memory away than Jest waits for it. Jest itself still has to say how the run ended.
if (process.send) process.once('exit', (code) => process.reallyExit(code));

module.exports = require(preset.testEnvironment);
