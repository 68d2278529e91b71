/**
 * Arabic interface texts with their English translation. "{0}" and "{1}" are placeholders. White space in the
 * keys is always a single space. Each part of the app has its own table.
 */
export type Phrases = Readonly<Record<string, string>>;
