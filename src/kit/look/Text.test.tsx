/*
 * Renders `Text` and checks the flattened style or the strings that reach the native element. The
 * cases cover sizes, the room for Arabic marks, the phone's font scale, translation and direction
 * marks. Language, preferences and the mocked font scale are shared state that `Text` reads while
 * rendering, so each is set before `render`.
 */
import { render, screen } from '@testing-library/react-native';
import { PixelRatio, StyleSheet } from 'react-native';

import { setLanguage } from '@/locale/language';
import { setPreferences } from '@/locale/preferences';

import { Text } from './Text';

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

// Some tests switch to English, while the others expect right-to-left text.
afterEach(() => setLanguage('ar'));

// Size 14 with large text: 14 × 1.15 = 16.1, drawn at 95% as 15.295. The line is rounded before
// that: 16.1 × 1.55 gives 25, then 23.75.
test.each([
  [{ size: 14 }, false, 13.3, 20.9],
  [{ size: 14 }, true, 15.295, 23.75],
  [{ size: 28, natural: true }, false, 28, 43],
])(
  'Text scales its font and line: %p, large text %s',
  async (props, largeText, fontSize, lineHeight) => {
    await setPreferences({ largeText });
    render(<Text {...props}>نص</Text>);
    const style = styleOf('نص');
    expect(style.fontSize).toBeCloseTo(fontSize);
    expect(style.lineHeight).toBeCloseTo(lineHeight);
    expect(style.writingDirection).toBe('rtl');
  },
);

test.each([
  [undefined, 0, 0],
  [{ marginVertical: 10 }, 9.5, 0],
  [{ padding: 10, marginTop: -4 }, -3.8, 9.5],
])('Text makes room for Arabic marks without moving the words: %j', (style, margin, padding) => {
  render(
    <Text size={20} weight="bold" style={style}>
      أُرسل مجانًا
    </Text>,
  );
  const { marginTop, paddingTop } = styleOf('أُرسل مجانًا');
  // The extra padding and the negative margin cancel out, so the sum is just the caller's own
  // values at 95%.
  expect(paddingTop + marginTop).toBeCloseTo(padding + margin);
  // Marks reach more than 6 points above a line of this size.
  expect(paddingTop - padding).toBeGreaterThan(6);
});

test('with a large font on the phone, Text makes room for tall letters and respects maxFontSizeMultiplier', () => {
  const scale = jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(2);
  render(
    <>
      <Text natural size={20}>
        أدوات
      </Text>
      {/* Prices have no high letters: padding would move them off the baseline of their row. */}
      <Text natural size={20}>
        59,200 ج.م
      </Text>
      <Text natural size={20} maxFontSizeMultiplier={1.3}>
        سيارات
      </Text>
    </>,
  );
  // Restored before the assertions, so that a failing one can't leave the scale of 2 to later
  // tests.
  scale.mockRestore();
  const { paddingTop, marginTop, lineHeight } = styleOf('أدوات');
  expect(paddingTop).toBeGreaterThan(6);
  expect(marginTop).toBe(-paddingTop);
  expect(styleOf('59,200 ج.م').paddingTop).toBeUndefined();
  // The phone doubles the line height but enlarges these letters only 1.3 times, so the style
  // holds 31 × 1.3 / 2 = 20.15.
  expect(styleOf('سيارات').lineHeight * 2).toBeCloseTo(lineHeight * 1.3);
});

test('Text with a background keeps its size', () => {
  const style = { backgroundColor: 'red', paddingTop: 2 };
  render(<Text style={style}>مجانًا</Text>);
  // Extra padding would enlarge the coloured area, so only the caller's 2 remains, at 95%.
  expect(styleOf('مجانًا')).toMatchObject({ paddingTop: 1.9 });
});

test('in English, Text translates each of its strings, but no user content', () => {
  setLanguage('en');
  render(
    <>
      <Text>
        {'صور'} {5}
      </Text>
      <Text>الخدمة في إجازة.</Text>
      <Text userContent>صور</Text>
    </>,
  );
  expect(screen.getByText('photos 5')).toBeTruthy();
  expect(screen.getByText('\u2068الخدمة في إجازة.\u2069')).toBeTruthy();
  expect(styleOf('صور').writingDirection).toBeUndefined();
});

// A mark is expected only where a line starts in the other direction and also has letters of the
// language's own.
test.each([
  ['ar', 'VIN — 17 خانة', '\u200FVIN — 17 خانة'],
  ['ar', ['5 ', 'GB', ' ذاكرة'], '\u200F5 GB ذاكرة'],
  ['ar', 'رقم VIN\nIMEI للجهاز', 'رقم VIN\n\u200FIMEI للجهاز'],
  ['ar', 'iPhone 13', 'iPhone 13'],
  ['en', ['كريم', ' wrote'], '\u200Eكريم wrote'],
] as const)(
  'in %s, Text gives the line %j the direction of the language',
  (language, words, expected) => {
    setLanguage(language);
    render(<Text>{words}</Text>);
    // With several children the mark is a separate child, so the pieces are joined.
    expect(screen.root.children.join('')).toBe(expected);
  },
);
