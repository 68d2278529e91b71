/** Has the bundler build an app that stands soon after it was opened. */
exports.quickStart = (config) => {
  // A module runs when it is first needed: cheap phones start noticeably sooner. With live bindings,
  // the toolkit's own way, each would run with the first file that names it.
  process.env.EXPO_UNSTABLE_LIVE_BINDINGS = '0';
  config.transformer.getTransformOptions = async () => ({
    transform: { experimentalImportSupport: true, inlineRequires: true },
  });
  return config;
};
