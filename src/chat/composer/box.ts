import { bgTone } from '@/kit/look/theme';

/** What stands beside the round button: text, a running recording, or one to be heard. */
export const box = {
  flex: 1,
  flexDirection: 'row',
  alignItems: 'flex-end',
  minHeight: 48,
  borderWidth: 1,
  borderColor: bgTone('#E5E7EB'),
  borderRadius: 24,
  paddingStart: 16,
  paddingEnd: 4,
  backgroundColor: bgTone('#F7F9F8'),
} as const;
