/** Does nothing: only a browser has a history of its own. */
export function completeFirstEntry(): void {}
