const { watch } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's stand-ins for these two do nothing; the same imports get working ones.
const ours = {
  Alert: join(__dirname, 'src/common/device/web/Alert.tsx'),
  RefreshControl: join(__dirname, 'src/common/device/web/RefreshControl.tsx'),
};
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const part = /react-native-web\/dist\/exports\/(\w+)\/index\.js$/.exec(found.filePath?.replaceAll('\\', '/'))?.[1];
  return ours[part] ? { type: 'sourceFile', filePath: ours[part] } : found;
};

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

// The local service answers at the app's own address, for browsers and phones alike; an edit to a file that it has
// loaded starts it anew.
config.server.enhanceMiddleware = (metro) => {
  require('tsx/cjs');
  let service;
  const watchFiles = (folder, recursive) =>
    watch(folder, { persistent: false, recursive }, (_, name) => {
      if (join(folder, name) in require.cache) service = undefined;
    });
  watchFiles(__dirname, false);
  for (const folder of ['service', 'src']) watchFiles(join(__dirname, folder), true);
  const start = () => {
    for (const file of Object.keys(require.cache)) if (!file.includes('node_modules')) delete require.cache[file];
    return require('./service/server').createService();
  };
  return (req, res, next) => (service ??= start()).handle(req, res) || metro(req, res, next);
};

module.exports = config;
