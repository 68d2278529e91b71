import { requireOptionalNativeModule } from 'expo';

import type { BarcodeReader } from './types';

/** Null in builds without the native module: people type their codes there. */
export const barcodeReader = requireOptionalNativeModule<BarcodeReader>('TavrioBarcode');
