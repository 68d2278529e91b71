/** A reason to pause a story: an open menu, a question to the user, or a reply that is being typed. */
export type PauseReason = 'menu' | 'question' | 'reply';
/** Pauses the story for this reason, or ends that pause. */
export type SetPaused = (reason: PauseReason, isPaused: boolean) => void;
