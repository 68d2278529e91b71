/*
 * Builds a one-page PDF by hand as a string and keeps it in `state.files` under a new address. The
 * caller gets only the metadata; the bytes stay in the stored file with its owner and reading
 * rule. Lines must be plain ASCII, because lengths and offsets are counted in characters while the
 * file is encoded as UTF-8.
 */
import type { PrivateFile } from '@/core/wire/privateFiles';

import type { StoredFile } from '../files';
import type { State } from '../state';

/** A PDF page with these lines. Its font has Latin letters only. */
function makePdf(lines: readonly string[]): ArrayBuffer {
  // Parentheses delimit PDF strings, so they and backslashes are escaped: `a(b)` becomes `a\(b\)`.
  // `T*` then moves down by the 28 points that `TL` sets.
  const textLines = lines.map((line) => `(${line.replace(/[()\\]/g, '\\$&')}) Tj T*`).join('\n');
  const content = `BT /F1 15 Tf 28 TL 60 760 Td\n${textLines}\nET`;
  // Array order fixes the object numbers, starting at 1, and references such as `4 0 R` rely on
  // it.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    // Taken before the object is appended, so it is where the object starts; the first is 9, the
    // length of the header line.
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    // A cross-reference entry must be exactly 20 bytes, which is why a space stands before the
    // line break.
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}`;
  // `file` still ends before the table, so its length is the table's offset.
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return new TextEncoder().encode(file + table + end).buffer as ArrayBuffer;
}

/** Stores a private PDF for its owner and the accounts that `mayRead` allows. */
export function storePdf(
  state: State,
  name: string,
  lines: readonly string[],
  { owner, mayRead }: Pick<StoredFile, 'owner' | 'mayRead'>,
): PrivateFile {
  const id = state.nextId();
  const uri = `/api/m/private-files/${id}`;
  const mime = 'application/pdf';
  state.files.set(uri, { owner, mayRead, name, type: mime, bytes: makePdf(lines) });
  return { id, uri, name, mime };
}
