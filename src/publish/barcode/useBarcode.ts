import { useState } from 'react';

import { loadStudio } from '@/core/documents';
import { Cl, type BarcodeOutcome } from '@/core/listingApi';
import type { CatalogProduct } from '@/core/wire/studio/catalogue';
import { message } from '@/kit/data/errors';
import { latest } from '@/lib/latest';
import { barcodeReader } from '@/platform/barcode';
import type { BarcodeReader } from '@/platform/barcode/types';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';

import { catalogMatch, sameGtin, validGtin } from './gtin';

/** The result of a barcode search: the product, or a note that tells the user why there is none. */
interface Answer {
  outcome?: BarcodeOutcome['outcome'];
  match?: CatalogProduct;
  note?: string;
}

/** The barcode in a picture, or an answer that says why there is none; null if the user closed the picker. */
type Reading = string | Answer | null;

/** Finds a product of the seller's own catalogue by a barcode: typed, photographed or scanned. */
export function useBarcode(ownerId: number, cat: string) {
  const [code, setCode] = useState('');
  const [{ match, note }, setAnswer] = useState<Answer>({});
  const [runs] = useState(latest);

  function changeCode(text: string) {
    runs.stop();
    setCode(text);
    setAnswer({});
  }

  async function find(text: string, method: BarcodeOutcome['method']) {
    changeCode(text);
    const run = runs.next();
    const answer = await lookUp(text.trim(), ownerId, cat);
    if (!run.current) return;
    reportOutcome(answer, method);
    setAnswer(answer);
  }

  async function findInPicture(method: 'photo' | 'camera', read: () => Promise<Reading>) {
    const reading = await read().catch((): Answer => UNAVAILABLE);
    if (typeof reading === 'string') return find(reading, method);
    if (!reading) return;
    runs.stop();
    reportOutcome(reading, method);
    setAnswer(reading);
  }

  const isCurrent = match?.category === cat && sameGtin(match.gtin ?? '', code.trim());
  return {
    code,
    changeCode,
    find: () => find(code, 'manual'),
    /** Null if the phone can't read barcodes. */
    reader: barcodeReader && {
      readPhoto: () => findInPicture('photo', () => readPhoto(barcodeReader!)),
      scan: () => findInPicture('camera', async () => (await barcodeReader!.scanCamera()) || null),
    },
    match: isCurrent ? match : null,
    note,
  };
}

async function lookUp(code: string, ownerId: number, cat: string): Promise<Answer> {
  if (!validGtin(code)) return { outcome: 'invalid', note: 'راجع رقم الباركود.' };
  try {
    const match = catalogMatch((await loadStudio()).products, ownerId, cat, code);
    return match
      ? { outcome: 'matched', match }
      : { outcome: 'unknown', note: 'غير معروف في كتالوجك لهذا القسم.' };
  } catch (failure) {
    return { note: message(failure) };
  }
}

/** Reads the barcode in a photo that the user picks. */
async function readPhoto(reader: BarcodeReader): Promise<Reading> {
  const [photo] = await pickers.media({ kind: 'image', quality: 1 });
  if (!photo) return null;
  try {
    return (await reader.readPhoto(photo.uri)) || NO_CODE;
  } finally {
    // Removes the picker's copy, but never the user's own picture.
    if (photo.uri.startsWith(files.cache)) files.remove(photo.uri).catch(() => undefined);
  }
}

const NO_CODE: Answer = {
  outcome: 'unreadable',
  note: 'اختر صورة تحوي باركودًا واحدًا واضحًا.',
};
const UNAVAILABLE: Answer = {
  outcome: 'unreadable',
  note: 'القراءة غير متاحة. يمكنك اختيار صورة أخرى أو إدخال الرقم.',
};

function reportOutcome({ outcome }: Answer, method: BarcodeOutcome['method']): void {
  if (outcome) Cl.barcodeOutcome({ outcome, method }).catch(() => undefined);
}
