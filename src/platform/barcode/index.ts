import { requireOptionalNativeModule } from 'expo';

import type { BarcodeReader } from './types';

/** Not every build has it: then codes are typed. */
export const barcodeReader = requireOptionalNativeModule<BarcodeReader>('TavrioBarcode');
