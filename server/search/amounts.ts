import { asciiDigits } from '@/lib/digits';

/** "1.5 مليون", "مليون ونص" and "300,000" as plain digits. */
export function plainAmounts(text: string): string {
  return (
    asciiDigits(text)
      .replace(/(\d)[,\u066C](?=\d{3})/g, '$1')
      .replace(ONE_MILLION, '1 $&')
      // "من 300 إلى 500 ألف": both are thousands.
      .replace(SHARED_UNIT, '$1 $3$2$3')
      .replace(AMOUNT, (_all, number: string, unit: string, part?: string) =>
        String(
          Math.round(
            (Number(number.replace('\u066B', '.')) + (PARTS[part ?? ''] ?? 0)) *
              (UNITS[unit] ?? 1000),
          ),
        ),
      )
  );
}

const THOUSANDS = 'ألف|الف|آلاف|الاف|k|مليون|million';
const ONE_MILLION = /(?<=^|\sب?|^ب)(?<!\d\s*)مليون(?=\s|$)/g;
const SHARED_UNIT = new RegExp(
  `(?<=^|\\s)(\\d{1,3})(\\s+(?:ل|إلى|الى|الي|لحد|حتى|و|to|and)\\s*\\d+(?:[.\u066B]\\d+)?\\s*)(${THOUSANDS})(?=\\s|$)`,
  'gi',
);
const AMOUNT = new RegExp(
  `(\\d+(?:[.\u066B]\\d+)?)\\s*(${THOUSANDS})(?:\\s+و(نصف?|ربع))?(?=\\s|$)`,
  'gi',
);
const UNITS: Record<string, number> = { مليون: 1e6, million: 1e6 };
const PARTS: Record<string, number> = { نص: 0.5, نصف: 0.5, ربع: 0.25 };
