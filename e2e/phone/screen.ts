import { find, isHiddenModal, type View } from './native/views';

/** The views that a person can see and press, from back to front. */
export function visible(views: readonly View[]): View[] {
  const visibleViews = views.flatMap(visibleIn);
  const panel = visibleViews.findLast(({ name }) => name === 'RCTModalHostView');
  return panel ? visibleIn(panel) : visibleViews;
}

function visibleIn(view: View): View[] {
  const { name, props, children } = view;
  if (props.display === 'none' || props['aria-hidden'] === true || props.opacity === 0) return [];
  if (isHiddenModal(view)) return [];
  // The last screen of a stack covers the others.
  const screens = name === 'RNSScreenStack' ? children.slice(-1) : children;
  return [view, ...screens.flatMap(visibleIn)];
}

/** The text of a view: its accessibility label, or else the text that it shows. */
export function wordsOf(view: View): string {
  const { accessibilityLabel, placeholder, text } = view.props;
  if (isField(view)) return String(accessibilityLabel ?? placeholder ?? '');
  if (typeof accessibilityLabel === 'string') return plain(accessibilityLabel);
  if (view.name !== 'RCTText') return '';
  const parts = find([view], ({ name }) => name === 'RCTRawText');
  return plain(parts.map(({ props }) => props.text ?? '').join('') + (text ?? ''));
}

/** Removes the invisible direction marks. */
const plain = (text: string) => text.replace(/[\u200e\u200f\u2066-\u2069]/g, '').trim();

export type Words = string | RegExp;

export const hasText = (view: View, words: Words) =>
  typeof words === 'string' ? wordsOf(view) === words : words.test(wordsOf(view));

export const isField = ({ name }: View) => name === 'AndroidTextInput';
export const isListing = ({ props }: View) => props.testID === 'listing';

/** Matches the innermost pressable view around these words. */
export function pressable(words: Words): (view: View) => boolean {
  const isPressable = (view: View) =>
    view.props.onStartShouldSetResponder === true &&
    !isField(view) &&
    find([view], (part) => hasText(part, words)).length > 0;
  return (view) => isPressable(view) && !find(view.children, isPressable).length;
}

/** Android treats a single-line field as scrollable, so a drag that begins there doesn't move the page. */
export const keepsFinger = (view: View) => isField(view) && !view.props.multiline;

/** The view that receives a touch on this one: itself, or a sibling that covers it. */
export function topmost(view: View, views: readonly View[]): View {
  const covers = ({ props }: View) =>
    [props.top, props.right, props.bottom, props.left].every((edge) => edge === 0);
  const parent = find(views, ({ children }) => children.includes(view))[0]!;
  return parent.children.findLast((sibling) => sibling === view || covers(sibling))!;
}
