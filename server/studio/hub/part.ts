import type { HubState } from '@/core/wire/studio/hub';

import type { Part } from '../part';

/** One section of the hub. */
export type HubPart = Part<HubState>;
