/** A form field for several lines of text, with the server's maximum length. */
export const linesField = <const Key extends string>(key: Key, label: string) =>
  ({ key, label, kind: 'lines', maxLength: 4000 }) as const;
