import type { Operations } from '@/core/wire/studio/team';

import type { Part } from '../family';

/** One section of the operations page. */
export type TeamPart = Part<Operations>;
