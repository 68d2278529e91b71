/*
 * Makes two documents for the buyer, each a record paired with a small PDF that is put together
 * from text. The expiry dates count from the `now` that is passed in, so one paper is valid and
 * the other expired whenever it runs.
 */
import type { AssetDocument } from '@/core/wire/privateFiles';
import { DAY } from '@/lib/durations';

import { idOfPerson } from './people';

/**
 * The first ten characters of the ISO text are the date, in UTC.
 */
const dayAfter = (now: number, days: number) =>
  new Date(now + days * DAY).toISOString().slice(0, 10);

/** The demo buyer's documents: a valid warranty, and an invoice that has expired. */
export function vaultPapers(now: number) {
  const papers: Omit<AssetDocument, 'id' | 'uri'>[] = [
    {
      asset: 'غسالة زانوسي 8 كيلو',
      kind: 'warranty',
      name: 'zanussi-warranty.pdf',
      expires: dayAfter(now, 410),
    },
    {
      asset: 'لابتوب ديل لاتيتيود',
      kind: 'invoice',
      name: 'dell-invoice.pdf',
      expires: dayAfter(now, -35),
    },
  ];
  const owner = idOfPerson('buyer');
  return papers.map((paper) => ({
    document: paper,
    file: { owner, name: paper.name, type: 'application/pdf', bytes: onePagePdf(paper.name) },
  }));
}

/** A minimal PDF with one line of text. */
function onePagePdf(line: string): ArrayBuffer {
  const drawing = `BT /F1 24 Tf 60 700 Td (${line}) Tj ET`;
  // The order is fixed: an object's number is its index plus one, and references such as `2 0 R`
  // rely on it.
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${drawing.length}>>stream\n${drawing}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ];
  let pdf = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    // A length in characters is a byte offset only while the text is ASCII, so `line` has to be
    // ASCII too. The first object starts at 9, right after the header line.
    const offset = pdf.length;
    pdf += `${index + 1} 0 obj${object}endobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const table = pdf.length;
  // Both 6s count the five objects plus the free entry 0, so they have to grow with the list.
  pdf += `xref\n0 6\n0000000000 65535 f \n${offsets.join('')}trailer<</Size 6/Root 1 0 R>>\nstartxref\n${table}\n%%EOF`;
  return new TextEncoder().encode(pdf).buffer;
}
