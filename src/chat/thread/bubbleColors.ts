import { colors } from '@/kit/look/theme';

/** Text colors for a bubble. Own ones have a dark background. */
export const bubbleColors = (mine: boolean) => (mine ? OWN : OTHER);

const OWN = { strong: '#fff', soft: '#D5E0EA', good: '#9BE7C8' };
const OTHER = { strong: colors.ink, soft: colors.ink2, good: colors.ok };
