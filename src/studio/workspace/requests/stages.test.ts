/*
 * Pins how stage lines are split, with Arabic digits and an empty amount read as 0, and that
 * faults count lines from 1.
 */
import { readStages, stagesFault } from './stages';

test('readStages splits a line at its last bar', () => {
  expect(readStages(['رسم | تصميم | ١٬٢٥٠٫٥', 'تركيب |'])).toEqual([
    { title: 'رسم | تصميم', amount: 1250_50 },
    { title: 'تركيب', amount: 0 },
  ]);
});

test.each([['تركيب 500'], ['تركيب | خمسمائة'], ['| 500'], ['تركيب | -5']])(
  'stagesFault names the line %j',
  (line) => expect(stagesFault(['رسم | 100', line])).toContain('السطر 2'),
);
