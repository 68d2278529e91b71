/*
 * Checks the size, line height, direction and translation that `Text` gives to what it draws, with
 * preferences and dictionary replaced by small mocks.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Text } from './Text';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables whose names
 * start with `mock`. The value is read at call time, so each test sets it before rendering.
 */
let mockPreferences = { language: 'ar', largeText: false };
jest.mock('@/locale/preferences', () => ({
  usePreferences: (pick: (now: typeof mockPreferences) => unknown) => pick(mockPreferences),
  getPreferences: () => mockPreferences,
}));
jest.mock('@/locale/english', () => ({
  toEnglish: (text: string) => (text.trim() === 'صور' ? text.replace('صور', 'Photos') : text),
}));

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

// Size 14 is drawn at 13.3, and large text multiplies that by 1.15 to 15.295; `natural` leaves 28
// as it is.
test.each([
  [{ size: 14 }, false, 13.3, 20.9],
  [{ size: 14 }, true, 15.295, 23.75],
  [{ size: 28, natural: true }, false, 28, 43],
])('%p with large text %s', (props, largeText, fontSize, lineHeight) => {
  mockPreferences = { language: 'ar', largeText };
  render(<Text {...props}>نص</Text>);
  const style = styleOf('نص');
  expect(style.fontSize).toBeCloseTo(fontSize);
  expect(style.lineHeight).toBeCloseTo(lineHeight);
  expect(style.writingDirection).toBe('rtl');
});

test('English translates each piece of the app, never the words of users', () => {
  mockPreferences = { language: 'en', largeText: false };
  render(
    <>
      <Text>
        {'صور'} {5}
      </Text>
      <Text userContent>صور</Text>
    </>,
  );
  // The number and the space before it must survive the translation of the first piece.
  expect(screen.getByText('Photos 5')).toBeTruthy();
  expect(styleOf('صور').writingDirection).toBeUndefined();
});
