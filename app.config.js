/** Stores take a build only under a higher number than the last: it rises with the version of app.json. */
module.exports = ({ config }) => {
  const [major, minor, patch] = config.version.split('.').map(Number);
  const build = major * 1_000_000 + minor * 1000 + patch;
  config.android.versionCode = build;
  config.ios.buildNumber = String(build);
  return config;
};
