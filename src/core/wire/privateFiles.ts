import { itemsOf, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

const fileFields = { id: readId, name: text, uri: text };

/** A CV in the specialist workspace. */
export type ResumeFile = Read<typeof readResume>;
export const readResume = record(fileFields);

/** An aftercare document in the vault. */
export type AssetDocument = Read<typeof readAssetDocument>;
const readAssetDocument = record({
  ...fileFields,
  /** The asset's name, or the order number. */
  asset: text,
  /** "invoice", "warranty" or "service". */
  kind: or(text, ''),
  /** End of the warranty, "YYYY-MM-DD", or empty. */
  expires: or(text, ''),
});
export const readAssetDocuments = itemsOf(readAssetDocument);

/** A paper that only those whom it concerns may open. */
export type PrivateFile = Read<typeof readPrivateFile>;
export const readPrivateFile = record({ ...fileFields, mime: or(text, '') });

/** A picture that anybody may see. */
export const readPublicPhoto = record({ uri: text });
