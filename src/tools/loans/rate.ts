import { asciiDigits } from '@/lib/digits';

/** A typed percentage; 0 when it is none. A comma is a decimal point here: "12,5" is no 125. */
export function readRate(text: string): number {
  const value = Number(asciiDigits(text).replace(/[,\u060C\u066B]/, '.'));
  return Number.isFinite(value) ? value : 0;
}
