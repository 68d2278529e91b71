import { shownSpecs } from './specNames';

test('a seller’s own names stand in any letters, and technical keys as words', () => {
  const specs = { Color: 'Black', اللون: 'أسود', socket: 'AM5', sourceUrl: 'https://example.com' };
  expect(shownSpecs(specs)).toEqual({
    Color: 'Black',
    اللون: 'أسود',
    المقبس: 'AM5',
    'مصدر المواصفات': 'https://example.com',
  });
});
