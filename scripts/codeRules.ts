/**
 * Checks the rules of the code: import directions, no cycles, no text outside `Text`, no links to missing
 * screens, no exported variables that change, and no built-ins that the phone's engine lacks.
 */
import fs from 'node:fs';
import path from 'node:path';
import ts from 'typescript';

const root = path.resolve(__dirname, '..');
const src = path.join(root, 'src');

/** Each folder may import from the folders before it. "feature" stands for all feature folders. */
const levels = [
  'lib',
  'platform',
  'core',
  'locale',
  'kit',
  'classifieds',
  'feature',
  'shell',
  'routes',
  // Last, so that only tests can import it. The imports of tests aren't checked.
  'testing',
];
const isFeature = (folder: string) => !levels.includes(folder);
const levelOf = (folder: string) => levels.indexOf(isFeature(folder) ? 'feature' : folder);

/** Only `src/platform` may import packages that use the device. */
const devicePackage = /^expo(-(?!router|status-bar).*|$)/;

/** Use `useRouteParams` instead: these return a list for a parameter that occurs twice in a link. */
const routerParams = /^use(Local|Global)SearchParams$/;

/** Built-ins that the phone's engine lacks, although the types of `tsconfig.phone.json` include them. */
const notOnPhone = /^(SharedArrayBuffer|Atomics|FinalizationRegistry|WebAssembly|Symbol\.species)$/;

/** Components that may have text as a child. */
const textElement = /(^|\.)Text$/;

/** Functions, props and keys that take an address: `router.push('/x')`, `href="/x"`, `{ path: '/x' }`. */
const linkName = /^(push|replace|navigate|dismissTo|href|path|pathname|route)$/;
const screenPatterns = sourceFiles(path.join(src, 'routes')).map(addressPattern);

const problems: string[] = [];
const imports = new Map<string, string[]>();

for (const file of sourceFiles(src)) {
  const source = ts.createSourceFile(
    file,
    fs.readFileSync(file, 'utf8'),
    ts.ScriptTarget.Latest,
    true,
    file.endsWith('x') ? ts.ScriptKind.TSX : ts.ScriptKind.TS,
  );
  const importedFiles: string[] = [];
  const visit = (node: ts.Node) => {
    if (isExportedLet(node))
      report(source, node, 'importers keep its first value: export a function');
    const moduleName = importedModule(node);
    if (moduleName) importedFiles.push(...checkImport(file, source, node, moduleName));
    if (ts.isImportSpecifier(node) && routerParams.test((node.propertyName ?? node.name).text)) {
      if (!file.endsWith('useRouteParams.ts')) {
        report(source, node, 'read the address with useRouteParams');
      }
    }
    if (ts.isJsxText(node) && node.text.trim() && !isInsideText(node)) {
      report(source, node, `"${node.text.trim()}" stands outside Text`);
    }
    if (isLackingOnPhone(node)) report(source, node, `the phone's engine lacks ${node.getText()}`);
    const link = linkIn(node);
    if (link && !screenPatterns.some((screen) => screen.test(link))) {
      report(source, node, `no screen stands at ${link}`);
    }
    ts.forEachChild(node, visit);
  };
  visit(source);
  imports.set(file, importedFiles);
}

for (const cycle of findCycles(imports)) {
  problems.push(`Import cycle: ${cycle.map(shortPath).join(' → ')}`);
}
for (const cycle of findCycles(featuresUsed())) {
  problems.push(`Features need each other: ${cycle.join(' → ')}`);
}
if (problems.length) {
  console.error(problems.join('\n'));
  process.exit(1);
}

function sourceFiles(folder: string): string[] {
  return fs.readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const file = path.join(folder, entry.name);
    if (entry.isDirectory()) return sourceFiles(file);
    return /\.tsx?$/.test(entry.name) && !/\.test\.tsx?$/.test(entry.name) ? [file] : [];
  });
}

/** The module that a node imports at run time; undefined for types. */
function importedModule(node: ts.Node): string | undefined {
  if (ts.isImportDeclaration(node) && !node.importClause?.isTypeOnly)
    return textOf(node.moduleSpecifier);
  if (ts.isExportDeclaration(node) && !node.isTypeOnly && node.moduleSpecifier) {
    return textOf(node.moduleSpecifier);
  }
  if (ts.isCallExpression(node) && ['require', 'import'].includes(node.expression.getText())) {
    return node.arguments[0] && textOf(node.arguments[0]);
  }
  return undefined;
}

function textOf(node: ts.Node) {
  return ts.isStringLiteralLike(node) ? node.text : undefined;
}

function checkImport(
  file: string,
  source: ts.SourceFile,
  node: ts.Node,
  moduleName: string,
): string[] {
  const from = folderOf(file);
  if (!moduleName.startsWith('.') && !moduleName.startsWith('@/')) {
    if (devicePackage.test(moduleName) && from !== 'platform') {
      report(source, node, `${moduleName} belongs behind src/platform`);
    }
    return [];
  }
  const target = resolve(file, moduleName);
  if (!target) return [];
  const to = folderOf(target);
  if (to === from) return [target];
  if (levelOf(to) > levelOf(from)) {
    report(source, node, `src/${from} may not import from src/${to}`);
  }
  if (isFeature(to) && isFeature(from) && moduleName.endsWith('Screen')) {
    report(source, node, `features link to each other's screens by route`);
  }
  return [target];
}

function resolve(file: string, name: string): string | undefined {
  const base = name.startsWith('@/')
    ? path.join(src, name.slice(2))
    : path.join(path.dirname(file), name);
  const endings = ['.ts', '.tsx', '/index.ts', '/index.tsx'];
  return endings.map((ending) => base + ending).find((candidate) => fs.existsSync(candidate));
}

function folderOf(file: string): string {
  return path.relative(src, file).split(path.sep)[0] ?? '';
}

function isInsideText(node: ts.Node): boolean {
  const parent = node.parent;
  if (ts.isJsxFragment(parent)) return isInsideText(parent);
  if (!ts.isJsxElement(parent)) return false;
  return textElement.test(parent.openingElement.tagName.getText());
}

/** The address that the node links to, with "x" for each parameter and without the query. */
function linkIn(node: ts.Node): string | undefined {
  const value = linkValue(node);
  if (!value) return undefined;
  const text = ts.isTemplateExpression(value)
    ? value.head.text + value.templateSpans.map((span) => `x${span.literal.text}`).join('')
    : textOf(value);
  return text?.startsWith('/') ? text.replace(/[?#].*/s, '') : undefined;
}

/** The value that a function, prop or key with one of the `linkName`s is given. */
function linkValue(node: ts.Node): ts.Node | undefined {
  if (ts.isCallExpression(node)) {
    const method = ts.isPropertyAccessExpression(node.expression) && node.expression.name.text;
    return method && linkName.test(method) ? node.arguments[0] : undefined;
  }
  if (ts.isPropertyAssignment(node) || ts.isJsxAttribute(node)) {
    return linkName.test(node.name.getText()) ? node.initializer : undefined;
  }
  return undefined;
}

/** A pattern for the addresses of a route's file. Groups are optional, and a parameter matches anything. */
function addressPattern(file: string): RegExp {
  const parts = path
    .relative(path.join(src, 'routes'), file)
    .replace(/\.tsx$/, '')
    .split(path.sep)
    .map((part) => {
      if (part === 'index') return '';
      if (part.startsWith('(')) return `(/\\(${part.slice(1, -1)}\\))?`;
      return part.startsWith('[') ? '/[^/]+' : `/${part.replace('+', '\\+')}`;
    });
  return new RegExp(`^${parts.join('')}/?$`);
}

/** Each feature with the features that it imports from. */
function featuresUsed(): Map<string, string[]> {
  const used = new Map<string, Set<string>>();
  for (const [file, targets] of imports) {
    const from = folderOf(file);
    for (const to of targets.map(folderOf)) {
      if (to === from || !isFeature(from) || !isFeature(to)) continue;
      const usedFeatures = used.get(from) ?? new Set();
      used.set(from, usedFeatures.add(to));
    }
  }
  return new Map([...used].map(([from, to]) => [from, [...to]]));
}

function findCycles(graph: Map<string, string[]>): string[][] {
  const visited = new Set<string>();
  const result: string[][] = [];
  const walk = (node: string, trail: string[]) => {
    const start = trail.indexOf(node);
    if (start >= 0) return void result.push([...trail.slice(start), node]);
    if (visited.has(node)) return;
    for (const next of graph.get(node) ?? []) walk(next, [...trail, node]);
    visited.add(node);
  };
  for (const file of graph.keys()) walk(file, []);
  return result;
}

function shortPath(file: string) {
  return path.relative(root, file);
}

function report(source: ts.SourceFile, node: ts.Node, problem: string) {
  const { line } = source.getLineAndCharacterOfPosition(node.getStart(source));
  problems.push(`${shortPath(source.fileName)}:${line + 1}  ${problem}`);
}

function isLackingOnPhone(node: ts.Node): boolean {
  if (ts.isIdentifier(node) || ts.isPropertyAccessExpression(node)) {
    return notOnPhone.test(node.getText());
  }
  if (!ts.isNewExpression(node) && !ts.isCallExpression(node)) return false;
  const flags = node.expression.getText() === 'RegExp' ? node.arguments?.[1] : undefined;
  return Boolean(flags && textOf(flags)?.includes('v'));
}

function isExportedLet(node: ts.Node): boolean {
  return (
    ts.isVariableStatement(node) &&
    !(node.declarationList.flags & ts.NodeFlags.Const) &&
    !!node.modifiers?.some(({ kind }) => kind === ts.SyntaxKind.ExportKeyword)
  );
}
