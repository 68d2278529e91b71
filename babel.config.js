module.exports = function (api) {
  api.cache(true);
  // A component that the React compiler can't optimize breaks the build, because it would re-render whenever
  // its parent does.
  const compiler = { panicThreshold: 'all_errors' };
  return {
    presets: [['babel-preset-expo', { 'react-compiler': compiler }]],
  };
};
