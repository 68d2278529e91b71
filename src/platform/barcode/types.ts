export interface BarcodeReader {
  /** Opens a scanner; nothing when it was closed without a code. */
  scanCamera(): Promise<string | null | undefined>;
  /** The one barcode of a picture; nothing when there is none. */
  readPhoto(uri: string): Promise<string | null | undefined>;
}
