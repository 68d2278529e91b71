/** Room for several lines, as much as the server takes. */
export const lines = <const Key extends string>(key: Key, label: string) =>
  ({ key, label, kind: 'lines', maxLength: 4000 }) as const;
