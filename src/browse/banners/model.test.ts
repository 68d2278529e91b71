/*
 * Checks which route each kind of banner target leads to, and that unusable targets give null.
 */
import { bannerRoute } from './model';

// "/l/42nd" stays as it is, because a short address needs its number to end there or before "/",
// "?" or "#".
test.each([
  ['category', 'cars', '/(tabs)/categories?cat=cars'],
  ['category', 'a&b c', '/(tabs)/categories?cat=a%26b%20c'],
  ['listing', '42', '/listing/42'],
  ['listing', 'soon', null],
  ['listing', undefined, null],
  ['route', '/l/42?from=mail', '/listing/42'],
  ['route', '/l/42nd', '/l/42nd'],
  ['route', '/c/cars', '/(tabs)/categories?cat=cars'],
  ['route', '/saved-searches', '/saved-searches'],
  ['route', '//evil.example', null],
  ['route', 'https://evil.example', null],
  ['route', undefined, null],
])('a banner for a %s %p leads to %p', (target_kind, target, route) => {
  expect(bannerRoute({ id: 1, title: '', target_kind, target })).toBe(route);
});
