import { colors } from '@/kit/look/theme';

/** Text colors for a bubble. Own ones have a dark background. */
export const bubbleColors = (isMine: boolean) => (isMine ? OWN_BUBBLE : OTHER_BUBBLE);

const OWN_BUBBLE = { strong: '#fff', soft: '#D5E0EA', good: '#9BE7C8' };
const OTHER_BUBBLE = { strong: colors.ink, soft: colors.ink2, good: colors.ok };
