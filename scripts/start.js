// Starts the app with the local service, after telling who can log in.
const { spawn } = require('node:child_process');
require('tsx/cjs');
const { sampleAccounts, samplePassword } = require('../service/account/samples/accounts');

console.log(`\nSample accounts of the local service, all with the password ${samplePassword}:`);
for (const { userCode, tenantName, roleName } of sampleAccounts) {
  console.log(`  ${userCode.padEnd(10)}${tenantName} · ${roleName}`);
}
console.log('Open the http://localhost address below in a browser.\n');

const expo = require.resolve('expo/bin/cli');
spawn(process.execPath, [expo, 'start', ...process.argv.slice(2)], { stdio: 'inherit' }).on('exit', process.exit);
