const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const { homeFirst } = require('./scripts/tools/homeFirst.cjs');

const config = getDefaultConfig(__dirname);

// A module runs when it is first needed: cheap phones start noticeably sooner.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

const ownVersions = {
  // The line icons are drawn in the app's own way.
  '../createLucideIcon.mjs': path.join(__dirname, 'src/kit/lineIcon.tsx'),
};
const inBrowsers = {
  ...ownVersions,
  // A browser draws shapes without a library.
  'react-native-svg': path.join(__dirname, 'src/platform/svg/index.web.ts'),
};
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    context,
    (platform === 'web' ? inBrowsers : ownVersions)[name] ?? name,
    platform,
  );

// Browsers only: on a phone all code is compiled already.
config.serializer.customSerializer = homeFirst(config.serializer.customSerializer);

module.exports = config;
