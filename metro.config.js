const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when it is first needed: cheap phones start noticeably sooner.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// A browser draws shapes without a library.
const shapes = path.join(__dirname, 'src/platform/svg/index.web.ts');
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    context,
    platform === 'web' && name === 'react-native-svg' ? shapes : name,
    platform,
  );

module.exports = config;
