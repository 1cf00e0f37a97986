const { existsSync } = require('node:fs');
const { delimiter, join } = require('node:path');

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const usual = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

/** The browser named in CHROMIUM, else the first one on the PATH or in its usual place. */
exports.findBrowser = () =>
  process.env.CHROMIUM ??
  [...process.env.PATH.split(delimiter).flatMap((dir) => names.map((name) => join(dir, name))), ...usual].find(
    existsSync,
  );
