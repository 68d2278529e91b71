import type { HubState } from '@/core/wire/studio/hub';

import type { Part } from '../family';

/** One section of the workspace. */
export type HubPart = Part<HubState>;
