/** Configures the bundler so that the app opens quickly. */
exports.quickStart = (config) => {
  // Each module runs when it is first used, so that cheap phones start noticeably sooner. With live bindings,
  // the default, each would run as soon as a file imports it.
  process.env.EXPO_UNSTABLE_LIVE_BINDINGS = '0';
  config.transformer.getTransformOptions = async () => ({
    transform: { experimentalImportSupport: true, inlineRequires: true },
  });
  return config;
};
