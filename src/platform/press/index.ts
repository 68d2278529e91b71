/** Does nothing: only browsers need it. */
export function pressAsOnPhone(): void {}
