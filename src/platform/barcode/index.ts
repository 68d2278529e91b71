import { requireOptionalNativeModule } from 'expo';

import type { BarcodeReader } from './types';

/** Null in builds without the native module. Users then type the barcode. */
export const barcodeReader = requireOptionalNativeModule<BarcodeReader>('TavrioBarcode');
