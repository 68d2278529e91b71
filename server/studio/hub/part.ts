import type { HubState } from '@/core/wire/studio/hub';

import type { Part } from '../part';

export type HubPart = Part<HubState>;
