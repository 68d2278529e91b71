/*
 * Pins down which values are multiplied by 0.95, and that the cache, keyed by object identity,
 * keeps a style from shrinking twice.
 */
import { compactLength, compactStyle, naturalLength, naturalStyle } from './scale';

test('compactStyle scales lengths and nothing else', () => {
  const shadowOffset = { width: 0, height: 2 };
  const style = {
    padding: 20,
    marginStart: 10,
    borderWidth: 1,
    borderTopLeftRadius: 24,
    width: '100%',
    flex: 1,
    aspectRatio: 1.08,
    elevation: 3,
    strokeWidth: 2,
    shadowOffset,
  };
  const result = compactStyle(style);
  expect(result).toEqual({
    ...style,
    padding: 19,
    marginStart: 9.5,
    borderWidth: 0.95,
    borderTopLeftRadius: expect.closeTo(22.8),
  });
  // Only top-level keys are scaled, so the nested object is passed on by reference. The caller's
  // style isn't changed either.
  expect(result.shadowOffset).toBe(shadowOffset);
  expect(style.padding).toBe(20);
});

test('compactStyle does not scale its own results again', () => {
  const style = { height: 100 };
  const scaled = compactStyle(style);
  expect(compactStyle(style)).toBe(scaled);
  // A result is cached as its own copy; otherwise 95 would become 90.25.
  expect(compactStyle(scaled)).toBe(scaled);
  expect(compactStyle([scaled, false, [{ gap: 20 }]])).toEqual([scaled, false, [{ gap: 19 }]]);
});

test('compactStyle leaves natural styles and values that are no style as they are', () => {
  const natural = naturalStyle({ height: 100 });
  expect(compactStyle(natural)).toBe(natural);
  const dynamic = () => ({ height: 100 });
  for (const value of [null, false, 5, 'auto', dynamic]) expect(compactStyle(value)).toBe(value);
  expect(compactLength('auto')).toBe('auto');
  // 38 / 0.95 is 40, which scales back to 38.
  expect(compactLength(naturalLength(38))).toBeCloseTo(38);
});
