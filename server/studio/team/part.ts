import type { Operations } from '@/core/wire/studio/team';

import type { Part } from '../part';

/** One section of the operations page. */
export type TeamPart = Part<Operations>;
