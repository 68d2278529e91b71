/*
 * Checks how `blocksOf` splits texts into blocks and sorts their lines into headings, bullets and
 * plain text.
 */
import { blocksOf } from './markup';

const heading = (text: string) => ({ kind: 'heading', text });
const bullet = (text: string) => ({ kind: 'bullet', text });
const plain = (text: string) => ({ kind: 'plain', text });

// A hyphen without a space after it stays plain text, hyphen included. So do `# `, `### ` and `1.
// `, which are not part of this markup.
test.each([
  [
    '## عنوان\n- أول\n•  ثانٍ\n-ثالث\n\n\n   كلمة  ',
    [[heading('عنوان'), bullet('أول'), bullet('ثانٍ'), plain('-ثالث')], [plain('كلمة')]],
  ],
  ['أ\r\n\r\nب', [[plain('أ')], [plain('ب')]]],
  ['أ\n   \nب', [[plain('أ')], [plain('ب')]]],
  ['# أ\n### ب\n1. ج', [[plain('# أ'), plain('### ب'), plain('1. ج')]]],
  [' \n ', []],
])('blocksOf splits %j into blocks and lines', (text, blocks) =>
  expect(blocksOf(text)).toEqual(blocks),
);
