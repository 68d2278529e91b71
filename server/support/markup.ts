// How the texts of articles and pages are written.

export const heading = (text: string): string => `## ${text}`;

export const bullet = (text: string): string => `- ${text}`;

export const lines = (...all: readonly string[]): string => all.join('\n');
