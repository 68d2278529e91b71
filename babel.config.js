module.exports = function (api) {
  api.cache(true);
  // A component that the React compiler can't optimize would re-render with each parent, so it is an error.
  const compiler = { panicThreshold: 'all_errors' };
  return {
    presets: [['babel-preset-expo', { 'react-compiler': compiler }]],
  };
};
