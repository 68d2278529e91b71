module.exports = function (api) {
  api.cache(true);
  // The build fails if the React compiler can't optimize a component, which would re-render needlessly.
  const compiler = { panicThreshold: 'all_errors' };
  return {
    presets: [['babel-preset-expo', { 'react-compiler': compiler }]],
  };
};
