/*
 * Builds two past suggestions of the buyer, one answered and one still being studied. Each call
 * takes its ids from the state and counts the times back from the state's clock.
 */
import type { UserSuggestion } from '@/core/wire/suggestion';

import { iso } from '../http';
import type { State } from '../state';

/**
 * Milliseconds in 24 hours. Written 64 days ago and answered 12 days ago, the first suggestion
 * waited 52 days.
 */
const DAY = 86_400_000;

/** What the buyer wrote to the team before. */
export const earlierSuggestions = (state: State): UserSuggestion[] => [
  {
    id: state.nextId(),
    topic: 'feature',
    title: 'تنبيه عند انخفاض السعر',
    body: 'أحفظ إعلانات كثيرة وأنسى مراجعتها. لو وصلني تنبيه عندما ينزل السعر لوفّرت وقتي.',
    status: 'done',
    created_at: iso(state.now() - 64 * DAY),
    admin_reply: 'فكرة وصلتنا من كثيرين. افتح أي إعلان وفعّل تنبيه السعر.',
    replied_at: iso(state.now() - 12 * DAY),
  },
  {
    id: state.nextId(),
    topic: 'categories',
    title: 'قسم للآلات الموسيقية',
    body: 'العود والجيتار يضيعان بين الهوايات.',
    status: 'studying',
    created_at: iso(state.now() - 90 * DAY),
  },
];
