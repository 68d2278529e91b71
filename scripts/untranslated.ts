/** Lists the Arabic texts that have no English, and those that have it twice. */
import { readdirSync, readFileSync } from 'node:fs';
import ts from 'typescript';

import { AVAILABILITY_PHRASES } from '../src/locale/dictionaries/availability';
import { CORE_PHRASES } from '../src/locale/dictionaries/core';
import { PLACE_PHRASES } from '../src/locale/dictionaries/places';
import { STAYS_ARABIC } from '../src/locale/dictionaries/staysArabic';
import { FEATURE_PHRASES, GENERAL_PHRASES } from '../src/locale/dictionaries/tables';
import { toEnglish } from '../src/locale/english';

const ARABIC = /[\u0621-\u064A\u066E-\u06D3]/;

const ignoredFiles = new Set(STAYS_ARABIC.flatMap((group) => group.files ?? []));
const ignoredTexts = new Set(STAYS_ARABIC.flatMap((group) => group.texts ?? []));

const missing = new Map<string, string>();
for (const file of [...sources('src'), ...sources('server')]) {
  for (const { text, line } of textsOf(file)) {
    if (!ignoredTexts.has(text) && !missing.has(text) && ARABIC.test(toEnglish(text))) {
      missing.set(text, `${file}:${line}`);
    }
  }
}

for (const [text, place] of missing) console.log(`${place}  ${text}`);
console.log(
  missing.size ? `\n${missing.size} texts have no English.` : 'Every text has its English.',
);

// If two dictionaries have the same text, only the English of the first is used, and the author of the second
// wouldn't notice. Place names may repeat texts: their dictionary comes last.
const translated = new Set<string>();
const repeated: string[] = [];
for (const table of [CORE_PHRASES, ...FEATURE_PHRASES, ...GENERAL_PHRASES]) {
  if (table === PLACE_PHRASES) continue;
  for (const arabic of Object.keys(table)) {
    if (translated.has(arabic)) repeated.push(arabic);
    translated.add(arabic);
  }
}
for (const text of repeated) console.log(`Has its English in two dictionaries: ${text}`);

const mismatches = [CORE_PHRASES, AVAILABILITY_PHRASES, ...FEATURE_PHRASES, ...GENERAL_PHRASES]
  .flatMap((table) => Object.entries(table))
  .filter((entry) => !isFaithful(...entry));
for (const [arabic, english] of mismatches) {
  console.log(`Not the same placeholders or last sign: "${arabic}" and "${english}"`);
}
process.exitCode = missing.size || repeated.length || mismatches.length ? 1 : 0;

/**
 * Whether the English has the same placeholders and last punctuation mark as the Arabic, and the Arabic is
 * written so that the lookup finds it.
 */
function isFaithful(arabic: string, english: string): boolean {
  const placeholders = (text: string) =>
    text
      .match(/\{\d+\}/g)
      ?.sort()
      .join();
  const lastSign = (text: string) => /[:.…؟?]$/.exec(text)?.[0].replace('؟', '?');
  return (
    arabic === arabic.trim().replace(/\s+/g, ' ') &&
    english !== '' &&
    (!ARABIC.test(english) || arabic === english) &&
    placeholders(arabic) === placeholders(english) &&
    lastSign(arabic) === lastSign(english)
  );
}

function sources(folder: string): string[] {
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = `${folder}/${entry.name}`;
    if (path === 'src/locale/dictionaries' || ignoredFiles.has(path)) return [];
    if (entry.isDirectory()) return sources(path);
    return /\.tsx?$/.test(path) && !/\.(test|tmp)\.tsx?$/.test(path) ? [path] : [];
  });
}

/** The Arabic texts in a file, with "{0}", "{1}" in place of inserted values. */
function textsOf(file: string): { text: string; line: number }[] {
  const source = ts.createSourceFile(
    file,
    readFileSync(file, 'utf8'),
    ts.ScriptTarget.Latest,
    true,
  );
  const arabicTexts: { text: string; line: number }[] = [];
  const visit = (node: ts.Node): void => {
    // These calls contain their own English.
    if (
      ts.isCallExpression(node) &&
      /^(say|counted|countedAfterPreposition)$/.test(node.expression.getText())
    ) {
      return;
    }
    const pieces = piecesOf(node);
    if (!pieces) return ts.forEachChild(node, visit);
    let index = 0;
    const text = pieces
      .map((piece) => (typeof piece === 'string' ? piece : `{${index++}}`))
      .join('');
    const { line } = source.getLineAndCharacterOfPosition(node.getStart());
    for (const part of textsOnScreen(text))
      if (ARABIC.test(part)) arabicTexts.push({ text: part, line: line + 1 });
    // An inserted value can contain texts, too: `${count || 'لا'} إعلان`.
    for (const piece of pieces) if (typeof piece !== 'string') visit(piece);
  };
  visit(source);
  return arabicTexts;
}

/**
 * The texts of a literal that appear on screen. Some literals are tables, with lines such as
 * "key|label|choice,choice", or lists, with lines such as "key label".
 */
function textsOnScreen(text: string): string[] {
  const lines = text.trim().split('\n');
  const isTable = lines.some((line) => /^[\w-]+\|/.test(line));
  const isList = lines.length > 1 && lines.some((line) => /^[\w-]+ /.test(line));
  let texts = [text];
  if (isTable) texts = lines.flatMap((line) => line.split(/[|,]/).slice(1));
  else if (isList) texts = lines.map((line) => line.slice(line.indexOf(' ')));
  return texts.map((entry) => entry.replace(/\s+/g, ' ').trim());
}

/** A text as its fixed parts and the expressions between them; null for any other node. */
function piecesOf(node: ts.Node): (string | ts.Node)[] | null {
  if (ts.isJsxText(node)) return [node.text];
  if (ts.isStringLiteralLike(node)) {
    const isKey = ts.isPropertyAssignment(node.parent) && node.parent.name === node;
    return isKey ? null : [node.text];
  }
  if (ts.isTemplateExpression(node)) {
    return [
      node.head.text,
      ...node.templateSpans.flatMap((span) => [span.expression, span.literal.text]),
    ];
  }
  if (ts.isBinaryExpression(node) && node.operatorToken.kind === ts.SyntaxKind.PlusToken) {
    const left = piecesOf(node.left);
    const right = piecesOf(node.right);
    return left || right ? [...(left ?? [node.left]), ...(right ?? [node.right])] : null;
  }
  return null;
}
