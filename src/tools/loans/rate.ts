import { asciiDigits } from '@/lib/digits';

/** Reads a typed percentage; NaN if it isn't a number. A comma is a decimal point: "12,5%" is 12.5. */
export const readRate = (text: string): number =>
  Number(
    asciiDigits(text)
      .replace(/[%\u066A]/, '')
      .replace(/[,\u060C\u066B]/, '.'),
  );
