/** One change of a record's status: a button on the screen, and a rule in the local marketplace. */
export interface Step<Role extends string = string, Facts = unknown> {
  label: string;
  /** The roles that may take the step. */
  by: readonly Role[];
  from: readonly string[];
  to: string;
  /** A further condition. */
  when?: (facts: Facts) => boolean;
  /** Draws an outlined button instead of a filled one. */
  outline?: boolean;
  /** Can't be undone and affects the other person, too: the user has to confirm it. */
  final?: boolean;
}

/** The steps that a role can take at the record's current status. */
export function stepsFor<Role extends string, Facts, S extends Step<Role, Facts>>(
  steps: readonly (S & Step<Role, Facts>)[],
  status: string,
  role: Role | null,
  facts: Facts,
): S[] {
  return steps.filter(
    ({ by, from, when }) =>
      role !== null && by.includes(role) && from.includes(status) && (!when || when(facts)),
  );
}
