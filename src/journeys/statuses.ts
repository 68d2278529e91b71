/*
 * Gives each status its label and colour tone; a status missing from the table gets navy.
 */
import type { Tone } from '@/kit/look/tones';
import { hasKey, labelOf } from '@/lib/collections';

import { JOURNEY_STATUS_LABELS, type JourneyStatus } from './kinds';

export const statusLabel = (status: string): string => labelOf(JOURNEY_STATUS_LABELS, status);

export const toneOf = (status: string): Tone => (hasKey(TONES, status) ? TONES[status] : 'navy');

/**
 * The Record type makes the compiler demand a tone for every new JourneyStatus.
 */
const TONES: Record<JourneyStatus, Tone> = {
  requested: 'navy',
  waitlisted: 'grey',
  slot_offered: 'amber',
  quoted: 'amber',
  proof: 'amber',
  review: 'amber',
  active: 'blue',
  accepted: 'mint',
  approved: 'mint',
  completed: 'green',
  cancelled: 'grey',
  disputed: 'red',
};
