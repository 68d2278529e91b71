/** What holds a listing up, and the field where it can be mended. */
export class Fault extends Error {
  constructor(
    /** A key of the form, or of its spec fields. */
    readonly field: string,
    message: string,
  ) {
    super(message);
  }
}
