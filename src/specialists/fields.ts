/** A field for several lines, with the server's limit. */
export const lines = <const Key extends string>(key: Key, label: string) =>
  ({ key, label, kind: 'lines', maxLength: 4000 }) as const;
