/** Keeps only the first item with each key. */
export function uniqueBy<T>(items: readonly T[], keyOf: (item: T) => unknown): T[] {
  const keys = new Set<unknown>();
  return items.filter((item) => {
    const id = keyOf(item);
    if (keys.has(id)) return false;
    keys.add(id);
    return true;
  });
}

/** A copy of the list with the entry added, or removed if the list had it. */
export const toggled = <T>(list: readonly T[], entry: T): T[] =>
  list.includes(entry) ? list.filter((item) => item !== entry) : [...list, entry];

export function groupBy<T, Key>(
  items: readonly T[],
  keyOf: (item: T) => Key,
): Map<Key, [T, ...T[]]> {
  const groups = new Map<Key, [T, ...T[]]>();
  for (const item of items) {
    const key = keyOf(item);
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return groups;
}

/** True only for the table's own keys, not for inherited ones such as "toString". */
export function hasKey<K extends string>(
  table: Readonly<Record<K, unknown>>,
  key: unknown,
): key is K {
  return typeof key === 'string' && Object.prototype.hasOwnProperty.call(table, key);
}

/** The table's value for an untrusted key; undefined if the table lacks it. */
export function entryOf<T>(table: Readonly<Record<string, T>>, key: unknown): T | undefined {
  return hasKey(table, key) ? table[key] : undefined;
}

/** The label of a key, or the key itself when the table lacks it. */
export function labelOf(table: Readonly<Record<string, string>>, key: string): string {
  return hasKey(table, key) ? (table[key] ?? key) : key;
}

/** Picker items from a table of labels, in its order. */
export function choicesOf<Key extends string>(
  labels: Readonly<Record<Key, string>>,
): { value: Key; label: string }[] {
  return (Object.keys(labels) as Key[]).map((value) => ({ value, label: labels[value] }));
}

/** Picker items that use each word as both value and label. */
export const plainItems = (words: readonly string[]) =>
  words.map((value) => ({ value, label: value }));

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
