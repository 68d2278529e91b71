/*
 * Types a studio part whose data belongs to the operations.
 */
import type { Operations } from '@/core/wire/studio/team';

import type { Part } from '../part';

export type TeamPart = Part<Operations>;
