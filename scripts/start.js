// Starts the app with the local service, after telling who can log in.
const tsx = require('tsx/cjs/api');
const { sampleAccounts, samplePassword } = tsx.require('../service/account/samples/accounts', __filename);

console.log(`\nSample accounts of the local service, all with the password ${samplePassword}:`);
for (const { userCode, tenantName, roleName } of sampleAccounts) {
  console.log(`  ${userCode.padEnd(10)}${tenantName} · ${roleName}`);
}
console.log('Open the http://localhost address below in a browser.\n');

// npm runs this in a shell. That may end without passing its signal on: this then ends by itself.
const shell = process.ppid;
if (process.env.npm_lifecycle_event === 'start') {
  setInterval(() => process.ppid === shell || process.exit(), 200).unref();
}

// Expo runs in this very process: whatever ends it frees the port.
const expo = require.resolve('expo/bin/cli');
process.argv.splice(1, 1, expo, 'start');
require(expo);
