// Installs what is missing: the packages and, for "browser", a Chromium.
const { execSync } = require('node:child_process');
const { existsSync, statSync } = require('node:fs');
const { findBrowser } = require('./browser');

const run = (command) => execSync(command, { stdio: 'inherit' });
/**
 * A missing file counts as 0, older than any other: without node_modules the comparison below
 * leads to an installation.
 */
const changed = (file) => (existsSync(file) ? statSync(file).mtimeMs : 0);

if (changed('node_modules/.package-lock.json') < changed('package-lock.json')) run('npm ci --no-audit --no-fund');

if (process.argv[2] === 'browser' && !findBrowser()) {
  if (!existsSync('/usr/bin/apt-get')) throw new Error('Install Chromium or Chrome, or name one in CHROMIUM.');
  const sudo = process.getuid() === 0 ? '' : 'sudo ';
  run(`${sudo}apt-get update`);
  // Waits up to 300 seconds for another apt process to release its lock; the fonts supply the
  // Chinese characters.
  run(`${sudo}apt-get -o DPkg::Lock::Timeout=300 install -y chromium fonts-noto-cjk`);
}
