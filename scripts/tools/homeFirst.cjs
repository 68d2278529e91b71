/** The routes that are drawn when the app opens: all other code waits behind the rest of them. */
const FIRST = /\/routes\/(\(tabs\)\/)?(_layout|index)\.tsx$/;

/** A browser compiles so many files beside each other. */
const AT_ONCE = 3;

/** Has a file compiled while it arrives; else each function waits for its first call. */
const COMPILED = '//# allFunctionsCalledOnLoad\n';

/**
 * Hands the browser version over in the order in which it is needed: home's code in files that are
 * compiled while they arrive, then the lines that start the app, and last all other code. Those lines
 * stand alone because a browser reads the whole file again that an early error passes through.
 */
exports.homeFirst = (serialize) => async (entry, before, graph, options) => {
  const bundle = await serialize(entry, before, graph, options);
  const { platform, dev } = graph.transformOptions;
  const mapped = bundle.artifacts?.some(({ type }) => type === 'map');
  if (platform !== 'web' || dev || !bundle.artifacts || mapped) return bundle;

  const isWhole = ({ type, metadata }) => type === 'js' && !metadata.isAsync;
  const whole = bundle.artifacts.find(isWhole);
  const [tools, ...lines] = whole.source.split(/^(?=__[dr]\()/m);
  const modules = lines.filter((line) => line.startsWith('__d('));
  const starts = lines.filter((line) => line.startsWith('__r('));
  const needed = neededForHome(entry, graph);
  const ids = new Set([...needed].map((file) => options.createModuleId(file, { platform })));
  const home = modules.filter((line) => ids.has(idOf(line)));
  const rest = modules.filter((line) => !ids.has(idOf(line)));

  const parts = [...inEqualParts([tools, ...home]).map((part) => COMPILED + part), starts, rest];
  const artifacts = parts.map((part, at) => ({
    ...whole,
    filename: whole.filename.replace(/(?=[^/-]+\.js$)/, `${at + 1}-`),
    source: [part].flat().join(''),
  }));
  return {
    ...bundle,
    artifacts: [...artifacts, ...bundle.artifacts.filter((one) => one !== whole)],
  };
};

/** The files that the entry and the first routes ask for, on the way or later. */
function neededForHome(entry, graph) {
  const files = new Set();
  const add = (file) => {
    if (files.has(file)) return;
    files.add(file);
    const isListOfRoutes = file.includes('?ctx=');
    for (const { absolutePath, data } of graph.dependencies.get(file)?.dependencies.values() ??
      []) {
      const later = data.data.asyncType || (isListOfRoutes && !FIRST.test(absolutePath));
      if (!later) add(absolutePath);
    }
  };
  add(entry);
  return files;
}

/** A module ends with its number and those that it asks for: `…},12,[3,4]);` */
const idOf = (line) => Number(/^\d+/.exec(line.slice(line.lastIndexOf('},') + 2)));

function inEqualParts(lines) {
  const size = lines.join('').length / AT_ONCE;
  const parts = [''];
  for (const line of lines) {
    if (parts.at(-1).length > size) parts.push('');
    parts[parts.length - 1] += line;
  }
  return parts;
}
