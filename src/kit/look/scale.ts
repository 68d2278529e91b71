/** Lengths are drawn at 95% of the value written in the styles. */
const CONTENT_SCALE = 0.95;

/** The scaled copy of each style. A style that must not be scaled (again) is its own copy. */
const scaled = new WeakMap<object, object>();

/**
 * Scales a style or a list of styles. The result is never scaled again, but a spread copy of it would be, so
 * combine scaled styles in a list.
 */
export function compactStyle<Style>(style: Style): Style {
  if (!style || typeof style !== 'object') return style;
  const cached = scaled.get(style);
  if (cached) return cached as Style;
  const result: object = Array.isArray(style) ? style.map(compactStyle) : scaledCopy(style);
  scaled.set(style, result);
  scaled.set(result, result);
  return result as Style;
}

/** Scales a length that isn't part of a style, such as an icon's size. */
export function compactLength<Length>(value: Length): Length {
  return (typeof value === 'number' ? value * CONTENT_SCALE : value) as Length;
}

/** Exempts a style from scaling. Returns the same object. */
export function naturalStyle<Style extends object>(style: Style): Style {
  scaled.set(style, style);
  return style;
}

/** Returns the length to write in a style for an element that should be drawn at exactly `value`. */
export const naturalLength = (value: number) => value / CONTENT_SCALE;

function scaledCopy(style: object): object {
  const copy: Record<string, unknown> = { ...style };
  for (const key in copy) {
    const value = copy[key];
    if (typeof value === 'number' && isLength(key)) copy[key] = value * CONTENT_SCALE;
  }
  return copy;
}

const LENGTH =
  /^((min|max)?(Width|Height|width|height)|top|bottom|left|right|start|end|margin.*|padding.*|gap|rowGap|columnGap|fontSize|lineHeight|letterSpacing|border.*(Width|Radius)|shadowRadius|textShadowRadius|flexBasis)$/;

const lengthKeys = new Map<string, boolean>();

function isLength(key: string): boolean {
  const cached = lengthKeys.get(key);
  if (cached !== undefined) return cached;
  const result = LENGTH.test(key);
  lengthKeys.set(key, result);
  return result;
}
