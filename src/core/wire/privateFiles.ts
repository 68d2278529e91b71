/** A CV in the specialist workspace. */
export interface ResumeFile {
  id: number | string;
  name: string;
  uri: string;
}

/** An aftercare document in the vault. */
export interface AssetDocument {
  id: number | string;
  /** The asset's name, or the order number. */
  asset: string;
  kind: 'invoice' | 'warranty' | 'service';
  name: string;
  /** End of the warranty, "YYYY-MM-DD", or empty. */
  expires: string;
  uri: string;
}
