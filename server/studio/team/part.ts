import type { Operations } from '@/core/wire/studio/team';

import type { Part } from '../family';

/** One section of the team's desk. */
export type TeamPart = Part<Operations>;
