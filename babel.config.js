module.exports = function (api) {
  api.cache(true);
  // Whatever the compiler can't prepare is drawn again with everything around it: that is an error.
  const compiler = { panicThreshold: 'all_errors' };
  return {
    presets: [['babel-preset-expo', { 'react-compiler': compiler }]],
  };
};
