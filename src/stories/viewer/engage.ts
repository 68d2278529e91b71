/** The reasons to pause a story: an open menu, a question to the user, or a reply that is being typed. */
export type Engagement = 'menu' | 'question' | 'reply';
export type Engage = (reason: Engagement, isActive: boolean) => void;
