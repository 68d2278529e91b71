import { asciiDigits } from '@/lib/digits';

/** "1.5 مليون", "مليون ونص" and "300,000" as plain digits. */
export function plainAmounts(text: string): string {
  return (
    asciiDigits(text)
      .replace(/(\d)[,\u066C](?=\d{3})/g, '$1')
      .replace(PART_OF_MILLION, (part) => (part.startsWith('ر') ? '250000' : '500000'))
      .replace(ONE_MILLION, '1 $&')
      .replace(MILLIONS_AND_THOUSANDS, (_all, millions: string, thousands: string) =>
        String(Number(millions) * 1e6 + Number(thousands) * 1000),
      )
      // "من 300 إلى 500 ألف": both are thousands.
      .replace(SHARED_UNIT, '$1 $3$2$3')
      .replace(MONEY, '$& ج')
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

// A screen of 4K costs more.
const THOUSANDS = 'ألف|الف|آلاف|الاف|(?<!(?<!\\d)[48])k|مليون|ملايين|مليار|million';
const PART_OF_MILLION = /(?<=^|\sب?|^ب)(?:نصف?|ربع)\s+مليون(?=\s|$)/g;
const ONE_MILLION = /(?<=^|\sب?|^ب)(?<!\d\s*)مليون(?=\s|$)/g;
const MILLIONS_AND_THOUSANDS = /(\d+)\s*مليون\s+و\s*(\d+)\s*[أا]لف(?=\s|$)/g;
const SHARED_UNIT = new RegExp(
  `(?<=^|\\s)(\\d{1,3})(\\s+(?:ل|إلى|الى|الي|لحد|حتى|و|to|and)\\s*\\d+(?:[.\u066B]\\d+)?\\s*)(${THOUSANDS})(?=\\s|$)`,
  'gi',
);
/** "شقة 20 الف": nothing but money is counted so, unless something else is named. */
const MONEY =
  /(?<!ماشي[ةه]?\s+)(?<![\d.])\d+\s*[أا]لف(?=\s|$)(?!\s+(?:و|كم|كيلو|متر|مللي|وحد|جنيه|ريال|درهم))/g;
const AMOUNT = new RegExp(
  `(\\d+(?:[.\u066B]\\d+)?)\\s*(${THOUSANDS})(?:\\s+و(نصف?|ربع))?(?=\\s|$)`,
  'gi',
);
const UNITS: Record<string, number> = { مليون: 1e6, ملايين: 1e6, مليار: 1e9, million: 1e6 };
const PARTS: Record<string, number> = { نص: 0.5, نصف: 0.5, ربع: 0.25 };
