/** The interface is drawn slightly denser than its nominal numbers. */
const CONTENT_SCALE = 0.95;

/** Styles that are final: results of `compactStyle` and those marked by `naturalStyle`. */
const scaled = new WeakMap<object, object>();

/**
 * Scales a style or a list of styles. The result isn't scaled again, but a spread copy of it would be:
 * combine scaled styles in a list.
 */
export function compactStyle<Style>(style: Style): Style {
  if (!style || typeof style !== 'object') return style;
  const known = scaled.get(style);
  if (known) return known as Style;
  const result: object = Array.isArray(style) ? style.map(compactStyle) : scaledCopy(style);
  scaled.set(style, result);
  scaled.set(result, result);
  return result as Style;
}

/** For icon sizes and other lengths that are no style keys. */
export function compactLength<Length>(value: Length): Length {
  return (typeof value === 'number' ? value * CONTENT_SCALE : value) as Length;
}

/** Marks a style as final: it keeps its nominal size. */
export function naturalStyle<Style extends object>(style: Style): Style {
  scaled.set(style, style);
  return style;
}

/** The length that `compactLength` turns back into `value`. */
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
  let known = lengthKeys.get(key);
  if (known === undefined) lengthKeys.set(key, (known = LENGTH.test(key)));
  return known;
}
