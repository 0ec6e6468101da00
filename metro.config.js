const { getDefaultConfig } = require('expo/metro-config');
const { deployment } = require('./src/app/deployment.ts');

const stage = deployment.productEnvironment === 'test' ? 'staging' : 'production';
const missing = [
  !deployment[stage].serverUrl && `EXPO_PUBLIC_${stage.toUpperCase()}_SERVER_URL`,
  !deployment[stage].userCenterUrl && `EXPO_PUBLIC_${stage.toUpperCase()}_USER_CENTER_URL`,
].filter(Boolean);

if (missing.length) {
  console.error(`Not set: ${missing.join(', ')}. The app would not know its server.`);
  process.exit(1);
}

const config = getDefaultConfig(__dirname);

const standIns = {
  // The browser bundle would otherwise take the half of tslib that has no default export.
  tslib: require.resolve('tslib/tslib.es6.js'),
  // Another page can start in place of the app, such as the gallery of shared components.
  ...(process.env.ENTRY && { './src/app/index.ts': require.resolve(`./${process.env.ENTRY}`) }),
};
config.resolver.resolveRequest = (context, name, platform) =>
  name in standIns
    ? { type: 'sourceFile', filePath: standIns[name] }
    : context.resolveRequest(context, name, platform);

// A module runs when something of it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
