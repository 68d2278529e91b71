module.exports = function (api) {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    overrides: [{ test: isBrowserToolkit, plugins: [partsWhenNeeded] }],
  };
};

const isBrowserToolkit = (file) => /react-native-web[\\/]dist[\\/]index\.js$/.test(file);

/** In a browser too, a part of the toolkit runs when it is first used, not with the first of them. */
function partsWhenNeeded({ template }) {
  const part = template.statement(
    'Object.defineProperty(exports, NAME, { enumerable: true, get: () => require(FILE).default });',
  );
  const marker = template.statement(
    "Object.defineProperty(exports, '__esModule', { value: true });",
  );
  return {
    visitor: {
      Program: (path) => path.unshiftContainer('body', marker()),
      ExportNamedDeclaration(path) {
        const { source, specifiers } = path.node;
        const name = ({ exported }) => ({ type: 'StringLiteral', value: exported.name });
        path.replaceWithMultiple(specifiers.map((one) => part({ NAME: name(one), FILE: source })));
      },
    },
  };
}
