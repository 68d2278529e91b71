/**
 * Returns `now`, but reuses the objects of `before` wherever they are equal. Components that get them as
 * props don't render again.
 */
export function keepSame<T>(before: unknown, now: T): T {
  if (before === now) return now;
  if (Array.isArray(before) && Array.isArray(now)) return keepRows(before, now) as T;
  if (!isPlain(before) || !isPlain(now)) return now;
  const fields = Object.entries(now).map(
    ([name, value]) => [name, keepSame(before[name], value)] as const,
  );
  const same =
    fields.length === Object.keys(before).length &&
    fields.every(([name, value]) => name in before && value === before[name]);
  return (same ? before : Object.fromEntries(fields)) as T;
}

/** Compares each row that has an id with the old row of that id, even if the row has moved. */
function keepRows(before: readonly unknown[], now: readonly unknown[]): readonly unknown[] {
  // The table takes time to build, and isn't needed for a list that has only grown.
  const hasMoved = now.some(
    (row, index) =>
      index < before.length && row !== before[index] && idOf(row) !== idOf(before[index]),
  );
  const oldRows = hasMoved ? rowsById(before) : undefined;
  const rows = now.map((row, index) => {
    const id = idOf(row);
    const oldRow = oldRows && id !== undefined ? oldRows.get(id)?.shift() : before[index];
    return keepSame(oldRow, row);
  });
  const same = rows.length === before.length && rows.every((row, index) => row === before[index]);
  return same ? before : rows;
}

/** The rows by id. Rows with the same id are compared in order: the first with the first, and so on. */
function rowsById(rows: readonly unknown[]): Map<unknown, unknown[]> {
  const table = new Map<unknown, unknown[]>();
  for (const row of rows) {
    const id = idOf(row);
    const alike = table.get(id);
    if (alike) alike.push(row);
    else table.set(id, [row]);
  }
  return table;
}

const idOf = (row: unknown) => (isPlain(row) ? row.id : undefined);

const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;
