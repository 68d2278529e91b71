import { bgTone } from '@/kit/look/theme';

/** Style of the area beside the round button: the input, a running recording or a finished one. */
export const inputAreaStyle = {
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
