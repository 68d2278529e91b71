/** Kinds of public places for a safe meeting, in the order they are offered. */
export const MEETING_PLACES = [
  { key: 'metro', label: 'محطة مترو' },
  { key: 'mall', label: 'مول تجاري' },
  { key: 'bank', label: 'أمام فرع بنك' },
  { key: 'police', label: 'أمام قسم شرطة' },
  { key: 'cafe', label: 'كافيه عام' },
  { key: 'station', label: 'محطة وقود' },
  { key: 'other', label: 'مكان عام آخر' },
] as const;

export const placeLabel = (key: string | undefined): string =>
  MEETING_PLACES.find((place) => place.key === key)?.label ?? 'مكان عام';
