const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const { marketplaceAt } = require('./scripts/shared/marketplaceAt.cjs');
const { quickStart } = require('./scripts/shared/quickStart.cjs');

const config = quickStart(getDefaultConfig(__dirname));

// The two addresses are compiled into the code, so code cached with other addresses must not be reused.
const { EXPO_PUBLIC_TAVRIO_ORIGIN: origin, EXPO_PUBLIC_TAVRIO_TILES: tiles } = process.env;
config.cacheVersion = JSON.stringify([config.cacheVersion, origin, tiles]);

const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = (entries, options, ...rest) => {
  if (options.platform === 'android' && !origin) {
    throw new Error(
      'The app needs its server: set EXPO_PUBLIC_TAVRIO_ORIGIN, such as https://your-server.',
    );
  }
  return getTransformOptions(entries, options, ...rest);
};

// The port of the marketplace, set by `npm run dev`.
const { TAVRIO_MARKETPLACE: marketplace } = process.env;
if (marketplace) config.server.enhanceMiddleware = marketplaceAt(marketplace);

// The router's native tabs, which the app doesn't use, would add a font of 1 MB for their icons.
process.env.EXPO_ROUTER_DISABLE_NATIVE_TABS_MD = '1';

const ownVersions = {
  // The app draws the line icons with its own component.
  '../createLucideIcon.mjs': path.join(__dirname, 'src/kit/look/lineIcon.tsx'),
  // Resolves the address of home at once, and leaves all others to the router's own function.
  '../fork/getStateFromPath': path.join(__dirname, 'src/shell/getStateFromPath.ts'),
};
const inBrowsers = {
  ...ownVersions,
  // Browsers draw SVG without a library.
  'react-native-svg': path.join(__dirname, 'src/platform/svg/index.web.ts'),
};
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    context,
    (platform === 'web' ? inBrowsers : ownVersions)[name] ?? name,
    platform,
  );

module.exports = config;
