/**
 * Turns a text into blocks of lines: blank lines part the blocks, and the start of a line decides
 * its kind.
 */
export interface MarkupLine {
  kind: 'heading' | 'bullet' | 'plain';
  text: string;
}

/** The blocks of a text, each with its lines. */
export function blocksOf(text: string): MarkupLine[][] {
  // Blocks are trimmed before the filter, so a text of blanks gives no blocks.
  return text
    .replace(/\r\n/g, '\n')
    .split(/\n\s*\n/)
    .map((block) => block.trim())
    .filter(Boolean)
    .map((block) => block.split('\n').map((line) => lineOf(line.trim())));
}

/**
 * Expects a trimmed line; a lone `-` therefore stays plain.
 */
function lineOf(line: string): MarkupLine {
  if (line.startsWith('## ')) return { kind: 'heading', text: line.slice(3) };
  const bullet = /^[-•]\s+(.*)$/.exec(line);
  return bullet ? { kind: 'bullet', text: bullet[1]! } : { kind: 'plain', text: line };
}
