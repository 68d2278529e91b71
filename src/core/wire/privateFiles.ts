import { itemsOf, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

const fileFields = { id: readId, name: text, uri: text };

/** A CV in the specialist workspace. */
export type ResumeFile = Read<typeof readResume>;
export const readResume = record(fileFields);

/** An invoice, warranty or service document for something that the member owns. */
export type AssetDocument = Read<typeof readAssetDocument>;
const readAssetDocument = record({
  ...fileFields,
  /** The item's name, or the order number. */
  asset: text,
  /** "invoice", "warranty" or "service". */
  kind: or(text, ''),
  /** The end of the warranty as "YYYY-MM-DD", or empty. */
  expires: or(text, ''),
});
export const readAssetDocuments = itemsOf(readAssetDocument);

/** A document that only the people involved may open. */
export type PrivateFile = Read<typeof readPrivateFile>;
export const readPrivateFile = record({ ...fileFields, mime: or(text, '') });

export const readPublicPhoto = record({ uri: text });
