import { hasKey } from '@/lib/collections';

/** One market: a country in which listings are published and browsed. */
export interface MarketRegion {
  name: string;
  currency: string;
  /** The short sign written after an amount. */
  label: string;
  /** The main city and its position. */
  city: string;
  lat: number;
  lng: number;
}

const row = (
  name: string,
  currency: string,
  label: string,
  city: string,
  lat: number,
  lng: number,
): MarketRegion => ({ name, currency, label, city, lat, lng });

// prettier-ignore
export const regions = {
  EG: row('مصر', 'EGP', 'ج.م', 'القاهرة', 30.0444, 31.2357),
  SA: row('السعودية', 'SAR', 'ر.س', 'الرياض', 24.7136, 46.6753),
  AE: row('الإمارات', 'AED', 'د.إ', 'دبي', 25.2048, 55.2708),
  KW: row('الكويت', 'KWD', 'د.ك', 'الكويت', 29.3759, 47.9774),
  QA: row('قطر', 'QAR', 'ر.ق', 'الدوحة', 25.2854, 51.531),
  BH: row('البحرين', 'BHD', 'د.ب', 'المنامة', 26.2285, 50.586),
  OM: row('عُمان', 'OMR', 'ر.ع', 'مسقط', 23.588, 58.3829),
  JO: row('الأردن', 'JOD', 'د.أ', 'عمّان', 31.9454, 35.9284),
  LB: row('لبنان', 'LBP', 'ل.ل', 'بيروت', 33.8938, 35.5018),
  SY: row('سوريا', 'SYP', 'ل.س', 'دمشق', 33.5138, 36.2765),
  IQ: row('العراق', 'IQD', 'د.ع', 'بغداد', 33.3152, 44.3661),
  PS: row('فلسطين', 'ILS', '₪', 'رام الله', 31.9038, 35.2034),
  YE: row('اليمن', 'YER', 'ر.ي', 'صنعاء', 15.3694, 44.191),
  LY: row('ليبيا', 'LYD', 'د.ل', 'طرابلس', 32.8872, 13.1913),
  TN: row('تونس', 'TND', 'د.ت', 'تونس', 36.8065, 10.1815),
  DZ: row('الجزائر', 'DZD', 'د.ج', 'الجزائر', 36.7538, 3.0588),
  MA: row('المغرب', 'MAD', 'د.م', 'الدار البيضاء', 33.5731, -7.5898),
  MR: row('موريتانيا', 'MRU', 'أ.م', 'نواكشوط', 18.0735, -15.9582),
  SD: row('السودان', 'SDG', 'ج.س', 'الخرطوم', 15.5007, 32.5599),
  SO: row('الصومال', 'SOS', 'ش.ص', 'مقديشو', 2.0469, 45.3182),
  DJ: row('جيبوتي', 'DJF', 'ف.ج', 'جيبوتي', 11.5721, 43.1456),
  KM: row('جزر القمر', 'KMF', 'ف.ق', 'موروني', -11.7172, 43.2473),
} as const satisfies Record<string, MarketRegion>;

export type MarketCode = keyof typeof regions;

export const MARKETS = Object.keys(regions) as readonly MarketCode[];

export const CURRENCIES: readonly string[] = MARKETS.map((code) => regions[code].currency);

export function isMarket(value: unknown): value is MarketCode {
  return hasKey(regions, value);
}

export function marketOf(value: unknown, fallback: MarketCode = 'EG'): MarketCode {
  return isMarket(value) ? value : fallback;
}

/** Matches any market's currency sign, in a text whose alefs have no hamza. */
export const SIGN_PATTERN = MARKETS.map((code) =>
  regions[code].label.replace(/[أإ]/, 'ا').replace('.', '\\.'),
).join('|');

/** Matches a currency's name, in a text whose alefs have no hamza: "جنيه مصري", "دنانير", "شيكل". */
export const MONEY_PATTERN =
  '(?:جنيه(?:ات)?|دينار|دنانير|ريال(?:ات)?|درهم|دراهم|لير(?:[ةه]|ات)|شي[كق]ل|شواكل|اوقي[ةه]|شلن|فرنك)' +
  '(?:\\s+(?:مصري|سعودي|اماراتي|كويتي|قطري|بحريني|عماني|اردني|لبناني|سوري|عراقي|يمني|ليبي|تونسي|' +
  'جزائري|مغربي|موريتاني|سوداني|صومالي|جيبوتي|قمري)[ةه]?)?';

/** Returns the sign of a currency; Egypt's if no market has the currency. */
export function currencyLabel(currency: unknown): string {
  const market = MARKETS.find((code) => regions[code].currency === currency) ?? 'EG';
  return regions[market].label;
}

/** The markets and currencies that the catalogue, jobs and service requests support. */
export const TRADE_MARKETS: { value: string; label: string }[] = (['EG', 'SA', 'AE'] as const).map(
  (value) => ({ value, label: regions[value].name }),
);
export const TRADE_CURRENCIES = ['EGP', 'SAR', 'AED'] as const;
export const TRADE_CURRENCY_ITEMS: { value: string; label: string }[] = TRADE_CURRENCIES.map(
  (value) => ({ value, label: value }),
);
