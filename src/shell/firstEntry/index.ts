/** Only a browser keeps a history of its own. */
export function completeFirstEntry(): void {}
