// Functions that write the Markdown-like text of articles and information pages.

export const heading = (text: string): string => `## ${text}`;

export const bullet = (text: string): string => `- ${text}`;

export const lines = (...rows: readonly string[]): string => rows.join('\n');
