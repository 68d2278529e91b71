/** The reasons to pause a story: an open menu, a question, or a reply being typed. */
export type Engagement = 'menu' | 'question' | 'reply';
export type Engage = (by: Engagement, now: boolean) => void;
