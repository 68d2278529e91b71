// The markup of articles and pages.

export const heading = (text: string): string => `## ${text}`;

export const bullet = (text: string): string => `- ${text}`;

export const lines = (...all: readonly string[]): string => all.join('\n');
