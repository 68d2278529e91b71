const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const { quickStart } = require('./scripts/tools/quickStart.cjs');

const config = quickStart(getDefaultConfig(__dirname));

const ownVersions = {
  // The line icons are drawn in the app's own way.
  '../createLucideIcon.mjs': path.join(__dirname, 'src/kit/lineIcon.tsx'),
  // The router looks up addresses, home's excepted.
  '../fork/getStateFromPath': path.join(__dirname, 'src/shell/addresses.ts'),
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

module.exports = config;
