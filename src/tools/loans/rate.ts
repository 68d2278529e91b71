import { asciiDigits } from '@/lib/digits';

/** A typed percentage; NaN when it is none. A comma is a decimal point here: "12,5%" is no 125. */
export const readRate = (text: string): number =>
  Number(
    asciiDigits(text)
      .replace(/[%\u066A]/, '')
      .replace(/[,\u060C\u066B]/, '.'),
  );
