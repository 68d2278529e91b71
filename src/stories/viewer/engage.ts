/** What wants an answer before the story goes on. */
export type Engagement = 'menu' | 'question' | 'reply';
export type Engage = (by: Engagement, now: boolean) => void;
