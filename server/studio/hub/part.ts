import type { HubState } from '@/core/wire/studio/hub';

import type { Part } from '../family';

/** One section of the hub. */
export type HubPart = Part<HubState>;
