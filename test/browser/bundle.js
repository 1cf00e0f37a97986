const { execFileSync } = require('node:child_process');
const { join } = require('node:path');

/** Bundles the app for the browser, Android and iOS before the browser tests. */
module.exports = () => {
  const env = { ...process.env, CI: '1', NODE_ENV: 'production', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const expo = require.resolve('expo/bin/cli');
  const options = { cwd: join(__dirname, '../..'), env, stdio: ['ignore', 'ignore', 'inherit'] };
  execFileSync(process.execPath, [expo, 'export', '--output-dir', 'dist'], options);
};
