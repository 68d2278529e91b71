import { StyleSheet } from 'react-native';

import { naturalLength, naturalStyle } from './scale';
import { bgTone, colors, fonts, radius } from './theme';

/** Styles that many screens share. `Box` and the other primitives scale them. */
export const ui = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  between: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
  page: { flex: 1, backgroundColor: colors.bg },
  content: { padding: 20, gap: 18, paddingBottom: 32 },
  /** Limits the width of a page's content: on a tablet, photos would be taller than the screen. */
  column: naturalStyle({ width: '100%', maxWidth: 800, alignSelf: 'center' } as const),
  box: {
    borderWidth: 1,
    borderColor: bgTone('#ECEFF3'),
    borderRadius: radius.surface,
    padding: 16,
    gap: 12,
  },
  field: {
    minHeight: 52,
    borderWidth: 1,
    borderColor: bgTone('#E5E7EB'),
    borderRadius: 18,
    paddingHorizontal: 14,
    paddingVertical: 10,
    fontFamily: fonts.regular,
    fontSize: 16,
    textAlign: 'right',
    color: colors.ink,
    backgroundColor: bgTone('#fff'),
  },
  button: {
    minHeight: 50,
    backgroundColor: colors.primary,
    borderRadius: 14,
    padding: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chip: {
    // 44 points after scaling: anything smaller is hard to hit.
    minHeight: naturalLength(44),
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: bgTone('#E5E7EB'),
    borderRadius: 8,
    paddingVertical: 10,
    paddingHorizontal: 16,
  },
  selected: { backgroundColor: colors.light, borderColor: colors.navy },
  muted: { color: colors.ink2 },
  line: { height: 1, backgroundColor: bgTone('#EDF0F4') },
});
