import type { SpecField } from '@/core/wire/meta';

/**
 * Reads spec fields, one per line, as "key|label|kind|unit". The kind is "n" for a number, the
 * comma-separated options for a select, or empty for text.
 */
export function readFields(lines: string): SpecField[] {
  return lines.trim().split('\n').map(readField);
}

function readField(line: string): SpecField {
  const [key = '', label = '', kind = '', unit] = line.split('|');
  const field: SpecField = { key, label, type: 'text' };
  if (kind === 'n') field.type = 'number';
  else if (kind.includes(',')) {
    field.type = 'select';
    field.options = kind.split(',');
  }
  if (unit) field.unit = unit;
  return field;
}
