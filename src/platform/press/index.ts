/** Has fingers press and a mouse pull as on a phone. To be called once. */
export function pressAsOnPhone(): void {}
