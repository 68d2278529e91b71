export interface BarcodeReader {
  /** Opens a scanner. Returns nothing if the user closes it without a code. */
  scanCamera(): Promise<string | null | undefined>;
  /** Returns the barcode in a picture, or nothing. */
  readPhoto(uri: string): Promise<string | null | undefined>;
}
