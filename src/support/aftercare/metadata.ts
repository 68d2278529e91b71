import type { AssetDocument } from '@/core/wire/privateFiles';
import { hasKey } from '@/lib/collections';
import { isDay } from '@/lib/dates';
import { matcher } from '@/locale/matcher';

export const DOCUMENT_KINDS = {
  invoice: 'فاتورة شراء',
  warranty: 'شهادة ضمان',
  service: 'إيصال أو تقرير صيانة',
} as const;

export type DocumentKind = keyof typeof DOCUMENT_KINDS;

type DocumentMetadata = Pick<AssetDocument, 'asset' | 'expires'> & { kind: DocumentKind };

/** Trims and checks the details of a document; throws an error message if one is invalid. */
export function documentMetadata(input: {
  [field in keyof DocumentMetadata]?: unknown;
}): DocumentMetadata {
  const asset = trimmed(input.asset);
  const kind = trimmed(input.kind);
  const expires = trimmed(input.expires);
  if (asset.length < 2 || asset.length > 120) {
    throw new Error('اكتب اسم الأصل من حرفين إلى 120 حرفًا.');
  }
  if (!hasKey(DOCUMENT_KINDS, kind)) throw new Error('اختر نوع المستند.');
  if (expires && !isDay(expires)) throw new Error('أدخل تاريخًا صحيحًا بصيغة YYYY-MM-DD.');
  return { asset, kind, expires };
}

const trimmed = (value: unknown) => String(value ?? '').trim();

/** Whether the name of the asset or of the file matches a search. */
export const matchesSearch = ({ asset, name }: AssetDocument, search: string): boolean =>
  matcher(search)(`${asset} ${name}`);

/** The words before the date on which a warranty ends. On that day it is still valid. */
export const warrantyText = (expires: string, now = Date.now()): string =>
  expires < new Date(now).toISOString().slice(0, 10) ? 'انتهى الضمان' : 'الضمان حتى';
