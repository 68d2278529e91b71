/*
 * Checks that English isolates an untranslated label if its first letter is Arabic, and that
 * Arabic leaves every label unchanged.
 */
import { itemText } from './itemText';
import { setLanguage } from './language';

test.each([
  ['جالاكسي S24 بذاكرة 256', '\u2068جالاكسي S24 بذاكرة 256\u2069'],
  ['13 آيفون', '\u206813 آيفون\u2069'],
  ['S24 أسود', 'S24 أسود'],
  ['صور', 'photos'],
])('itemText(%s) is %s in English', (label, words) => {
  setLanguage('en');
  expect(itemText(label)).toBe(words);
  setLanguage('ar');
  expect(itemText(label)).toBe(label);
});
