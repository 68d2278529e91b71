import type { HubState } from '@/core/wire/studio/hub';

import type { Act, Desk } from '../family';

/** One section of the workspace: its actions, and what a member may see of it. */
export interface HubPart {
  actions: Record<string, Act>;
  about(desk: Desk): Partial<HubState>;
}
