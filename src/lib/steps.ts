/** One way a record moves on. Screens draw these rows, and the marketplace moves by them. */
export interface Step<Role extends string = string, Facts = unknown> {
  label: string;
  /** Who may. */
  by: readonly Role[];
  from: readonly string[];
  to: string;
  /** What else must hold. */
  when?: (facts: Facts) => boolean;
  /** The quieter kind of button. */
  outline?: boolean;
  /** Upsets what two people have agreed, for good: who presses is asked first. */
  final?: boolean;
}

/** What somebody in a role can do with a record as it stands. */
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
