/** An error in the form, with the field where it can be corrected. */
export class Fault extends Error {
  constructor(
    /** Key of a form field or of a spec field. */
    readonly field: string,
    message: string,
  ) {
    super(message);
  }
}
