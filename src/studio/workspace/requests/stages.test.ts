import { readStages, stagesFault } from './stages';

test('the last bar of a line parts a stage’s title from its amount', () => {
  expect(readStages(['رسم | تصميم | ١٬٢٥٠٫٥', 'تركيب |'])).toEqual([
    { title: 'رسم | تصميم', amount: 1250_50 },
    { title: 'تركيب', amount: 0 },
  ]);
});

test.each([['تركيب 500'], ['تركيب | خمسمائة'], ['| 500'], ['تركيب | -5']])(
  'the line %j is named instead of sent',
  (line) => expect(stagesFault(['رسم | 100', line])).toContain('السطر 2'),
);
