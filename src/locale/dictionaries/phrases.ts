/**
 * Arabic interface texts to English. A key is the text as the screen writes it, with single spaces;
 * "{0}", "{1}" stand for what varies. Each part of the app owns one table.
 */
export type Phrases = Readonly<Record<string, string>>;
