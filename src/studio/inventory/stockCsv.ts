import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { groupBy } from '@/lib/collections';
import { asciiDigits } from '@/lib/digits';

/** A change of an offer's price and stock, to be reviewed before it is saved. */
export interface StockImportRow {
  offer: string;
  /** In minor units, like `previousPrice`. */
  price: number;
  stock: number;
  /** The number of the line, not counting blank lines. The header is line 1. */
  row: number;
  currency: string;
  previousPrice: number;
  previousStock: number;
}

type Item = Pick<CatalogOffer, 'id' | 'sku' | 'currency' | 'price' | 'stock'>;

const MAX_ROWS = 500;
const MAX_FAULTS = 20;

/** The changes that a CSV text asks for. Throws a list of the errors if any line is wrong. */
export function previewStock(csv: string, inventory: readonly Item[]): StockImportRow[] {
  const { rows, faults, bySku } = readStock(csv);
  const items = groupBy(inventory, ({ id, sku }) => (bySku ? sku : id));
  const changes: StockImportRow[] = [];
  for (const { row, offer, price, stock } of rows) {
    const [item, ...duplicates] = items.get(offer) ?? [];
    if (!item || duplicates.length) {
      faults.push({ row, fault: 'العرض غير موجود أو الرمز غير فريد.' });
      continue;
    }
    const { id, currency, price: previousPrice, stock: previousStock } = item;
    changes.push({ offer: id, price, stock, row, currency, previousPrice, previousStock });
  }
  throwIfAny(faults);
  return changes;
}

/** Reads the prices and stock of a CSV text without comparing them with the inventory. */
export function stockRows(csv: string): { offer: string; price: number; stock: number }[] {
  const { rows, faults } = readStock(csv);
  throwIfAny(faults);
  return rows.map(({ offer, price, stock }) => ({ offer, price, stock }));
}

interface RowFault {
  row: number;
  fault: string;
}

function throwIfAny(faults: readonly RowFault[]): void {
  if (!faults.length) return;
  const lines = [...faults]
    .sort((a, b) => a.row - b.row)
    .slice(0, MAX_FAULTS)
    .map(({ row, fault }) => `سطر ${row}: ${fault}`);
  const hiddenCount = faults.length - MAX_FAULTS;
  if (hiddenCount > 0) lines.push(`و${hiddenCount} سطرًا آخر بها أخطاء.`);
  throw new Error(lines.join('\n'));
}

function readStock(csv: string) {
  const [header, ...records] = parseCsv(csv.replace(/^\uFEFF/, ''));
  const titles = header?.join(',');
  if (titles !== 'offer,price,stock' && titles !== 'sku,price,stock') {
    throw new Error('العناوين المطلوبة: offer,price,stock أو sku,price,stock');
  }
  if (!records.length) throw new Error('أضف سطرًا واحدًا على الأقل.');

  const earlierOffers = new Set<string>();
  const faults: RowFault[] = [];
  const rows = records.flatMap(([key = '', priceText = '', stockText = ''], index) => {
    const row = index + 2;
    const offer = key.trim();
    if (!offer || earlierOffers.has(offer)) {
      faults.push({ row, fault: 'معرف فارغ أو مكرر.' });
      return [];
    }
    earlierOffers.add(offer);
    const price = plainNumber(priceText);
    const stock = plainNumber(stockText);
    const change = { row, offer, price: Math.round(Number(`${price}e2`)), stock: Number(stock) };
    const isValid =
      /^\d+(\.\d{1,2})?$/.test(price) &&
      /^\d+$/.test(stock) &&
      Number.isSafeInteger(change.price) &&
      Number.isSafeInteger(change.stock);
    if (isValid) return change;
    faults.push({ row, fault: 'راجع السعر والكمية.' });
    return [];
  });
  return { rows, faults, bySku: titles === 'sku,price,stock' };
}

const plainNumber = (cell: string) => asciiDigits(cell.trim()).replace('\u066B', '.');

/** Records of cells; quoted cells may hold commas, quotes and line ends. Blank lines are left out. */
export function parseCsv(csv: string): string[][] {
  const records: string[][] = [];
  let record: string[] = [];
  let cell = '';
  let state: 'plain' | 'quoted' | 'closed' = 'plain';

  function endCell() {
    record.push(cell);
    cell = '';
    state = 'plain';
  }
  function endRecord() {
    endCell();
    if (record.some((text) => text.trim())) records.push(record);
    record = [];
  }

  for (let index = 0; index < csv.length; index++) {
    const char = csv[index]!;
    if (state === 'quoted') {
      if (char !== '"') cell += char;
      else if (csv[index + 1] === '"') {
        // Two quotes stand for one.
        cell += '"';
        index++;
      } else state = 'closed';
    } else if (char === '"') {
      if (cell || state === 'closed') throw new Error('علامة اقتباس في موضع غير صحيح.');
      state = 'quoted';
    } else if (char === ',') endCell();
    else if (char === '\n' || char === '\r') {
      if (char === '\r' && csv[index + 1] === '\n') index++;
      endRecord();
    } else if (state !== 'closed') cell += char;
    else if (char.trim()) throw new Error('نص بعد خلية مقتبسة.');
  }
  if (state === 'quoted') throw new Error('علامة اقتباس غير مغلقة.');
  endRecord();

  if (records.length > MAX_ROWS + 1) throw new Error(`الحد الأقصى ${MAX_ROWS} سطر.`);
  if (records.some(({ length }) => length !== records[0]!.length)) {
    throw new Error('عدد الأعمدة غير متطابق.');
  }
  return records;
}

/** Quotes a cell, and keeps spreadsheets from running it as a formula. */
export function csvCell(value: string | number | null | undefined): string {
  const text = String(value ?? '');
  const safeText = /^[=+\-@\t\r]/.test(text) ? `'${text}` : text;
  return `"${safeText.replaceAll('"', '""')}"`;
}

export const csvText = (titles: string, lines: readonly (readonly (string | number)[])[]): string =>
  [titles, ...lines.map((cells) => cells.map(csvCell).join(','))].join('\n');
