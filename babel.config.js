module.exports = function (api) {
  api.cache(true);
  // Whatever the compiler can't prepare is drawn again with everything around it: that is an error.
  const compiler = { panicThreshold: 'all_errors' };
  return {
    presets: [['babel-preset-expo', { 'react-compiler': compiler }]],
    overrides: [
      {
        // The list of all components: those that a browser's first page draws are enough for it.
        test: (file) => /react-native-web.dist.index.js$/.test(file),
        plugins: [['@babel/plugin-transform-modules-commonjs', { lazy: () => true }]],
      },
    ],
  };
};
