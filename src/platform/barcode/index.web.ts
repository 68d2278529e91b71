/*
 * Offers no barcode reader in the browser, so callers must handle null.
 */
import type { BarcodeReader } from './types';

export const barcodeReader: BarcodeReader | null = null;
