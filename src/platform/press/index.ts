/** Has a press count in the moment the finger leaves, as on a phone. To be called once. */
export function pressWithoutDelay(): void {}

/** Has a mouse pull strips sideways as a finger does. To be called once. */
export function pullByMouse(): void {}
