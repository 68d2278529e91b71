import { asciiDigits } from '@/lib/digits';

import { refuse, text } from '../http';

/** Reads the maker, country and possible model years from a car's chassis number (VIN). */
export function decodeVin(input: unknown, now: number) {
  const vin = asciiDigits(text(input)).toUpperCase().replace(/[\s-]/g, '');
  if (!/^[A-HJ-NPR-Z0-9]{17}$/.test(vin)) {
    return refuse(400, 'رقم الشاسيه 17 خانة من أرقام وحروف إنجليزية، بلا I وO وQ.');
  }
  const isValid = vin[8] === checkDigit(vin);
  // Only North American VINs must have a valid check digit.
  if (!isValid && /^[1-5]/.test(vin)) refuse(400, 'رقم الشاسيه غير صحيح. راجع الأرقام والحروف.');
  const latestYear = new Date(now).getFullYear() + 1;
  const yearCode = YEAR_CODES.indexOf(vin.charAt(9));
  const years = yearCode < 0 ? [] : [1980 + yearCode, 2010 + yearCode, 2040 + yearCode];
  return {
    make: MAKERS.find(([codes]) => codes.test(vin))?.[1] ?? '',
    country: COUNTRIES.find(([codes]) => codes.test(vin))?.[1] ?? 'غير معروف',
    modelYears: years.filter((year) => year <= latestYear),
    checkDigit: isValid ? 'ok' : 'unused',
  };
}

/** Checks a phone's IMEI, and returns its model code (TAC) and the body that assigned it. */
export function decodeImei(input: unknown) {
  const imei = asciiDigits(text(input)).replace(/[\s-]/g, '');
  if (!/^\d{15}$/.test(imei)) return refuse(400, 'رقم IMEI من 15 رقمًا.');
  const sum = [...imei].reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  if (sum % 10) refuse(400, 'رقم IMEI غير صحيح. راجع الأرقام.');
  return {
    tac: imei.slice(0, 8),
    reportingBody: REPORTING_BODIES[imei.slice(0, 2)] ?? 'غير معروفة',
  };
}

/** The weighted sum of all characters, modulo 11. The check digit itself has the weight 0. */
function checkDigit(vin: string): string {
  const valueOf = (character: string) => {
    const letter = LETTERS.indexOf(character);
    return Number(letter < 0 ? character : VALUES[letter]);
  };
  const sum = [...vin].reduce(
    (total, character, index) => total + valueOf(character) * WEIGHTS[index]!,
    0,
  );
  const remainder = sum % 11;
  return remainder === 10 ? 'X' : String(remainder);
}

const LETTERS = 'ABCDEFGHJKLMNPRSTUVWXYZ';
const VALUES = '12345678123457923456789';
const WEIGHTS = [8, 7, 6, 5, 4, 3, 2, 10, 0, 9, 8, 7, 6, 5, 4, 3, 2];

/** The codes of the model years, which repeat every thirty years. */
const YEAR_CODES = 'ABCDEFGHJKLMNPRSTVWXY123456789';

const MAKERS: readonly [RegExp, string][] = [
  [/^(JT|MR0|SB1|4T)/, 'تويوتا'],
  [/^(KMH|NLH|TMA|MAL)/, 'هيونداي'],
  [/^(KN[A-H]|U5Y)/, 'كيا'],
  [/^(JN|SJN|1N)/, 'نيسان'],
  [/^(KL1|1G1|LSG)/, 'شيفروليه'],
  [/^(WBA|WBS)/, 'بي إم دبليو'],
  [/^(WD|W1)/, 'مرسيدس'],
  [/^(WVW|WV2)/, 'فولكس فاجن'],
  [/^VF1/, 'رينو'],
  [/^VF3/, 'بيجو'],
  [/^ZFA/, 'فيات'],
  [/^TMB/, 'سكودا'],
  [/^(JHM|1HG)/, 'هوندا'],
  [/^(JS|TSM)/, 'سوزوكي'],
  [/^(JA|JMB)/, 'ميتسوبيشي'],
  [/^LVV/, 'شيري'],
];

const COUNTRIES: readonly [RegExp, string][] = [
  [/^J/, 'اليابان'],
  [/^K[L-R]/, 'كوريا الجنوبية'],
  [/^L/, 'الصين'],
  [/^W/, 'ألمانيا'],
  [/^V[F-R]/, 'فرنسا'],
  [/^Z[A-R]/, 'إيطاليا'],
  [/^S[A-M]/, 'المملكة المتحدة'],
  [/^TM/, 'التشيك'],
  [/^N[L-R]/, 'تركيا'],
  [/^M[A-E]/, 'الهند'],
  [/^MR/, 'تايلاند'],
  [/^D[A-E]/, 'مصر'],
  [/^[145]/, 'الولايات المتحدة'],
  [/^2/, 'كندا'],
  [/^3/, 'المكسيك'],
];

const REPORTING_BODIES: Readonly<Record<string, string>> = {
  '01': 'PTCRB',
  '35': 'BABT',
  '86': 'TAF',
  '91': 'MSAI',
  '99': 'GHA',
};
