import { EG_ENGLISH, MARKET_CITIES } from '../cities';
import { regions, type MarketCode } from '../markets';
import type { Phrases } from './phrases';

/** Main cities of the markets without a city list, and Kuwait's short name for its capital. */
const MAIN_CITIES: Partial<Record<MarketCode, string>> = {
  KW: 'Kuwait City',
  LB: 'Beirut',
  SY: 'Damascus',
  IQ: 'Baghdad',
  PS: 'Ramallah',
  YE: 'Sanaa',
  LY: 'Tripoli',
  TN: 'Tunis',
  DZ: 'Algiers',
  MA: 'Casablanca',
  MR: 'Nouakchott',
  SD: 'Khartoum',
  SO: 'Mogadishu',
  DJ: 'Djibouti',
  KM: 'Moroni',
};

/** Regions that aren't called after a city. */
const REGIONS: Readonly<Record<string, string>> = {
  العاصمة: 'Capital',
  'منطقة الرياض': 'Riyadh Region',
  'منطقة مكة المكرمة': 'Makkah Region',
  'منطقة المدينة المنورة': 'Madinah Region',
  'المنطقة الشرقية': 'Eastern Province',
  'منطقة تبوك': 'Tabuk Region',
  'منطقة القصيم': 'Qassim Region',
  'منطقة حائل': 'Hail Region',
  'منطقة عسير': 'Asir Region',
  'منطقة نجران': 'Najran Region',
  'منطقة جازان': 'Jazan Region',
  'منطقة الباحة': 'Al Bahah Region',
  'منطقة الحدود الشمالية': 'Northern Borders Region',
  'منطقة الجوف': 'Al Jouf Region',
  الدعاين: 'Al Daayen',
  الجنوبية: 'Southern Governorate',
  الشمالية: 'Northern Governorate',
  ظفار: 'Dhofar',
  الداخلية: 'Ad Dakhiliyah',
  الظاهرة: 'Ad Dhahirah',
  'شمال الباطنة': 'North Al Batinah',
  'جنوب الباطنة': 'South Al Batinah',
  'جنوب الشرقية': 'South Ash Sharqiyah',
  البلقاء: 'Balqa',
};

const places: [string, string][] = [
  ...Object.values(MARKET_CITIES).flatMap((cities) =>
    cities.map(({ name, en }): [string, string] => [name, en]),
  ),
  ...EG_ENGLISH,
  ...Object.entries(MAIN_CITIES).map(([code, english]): [string, string] => [
    regions[code as MarketCode].city,
    english,
  ]),
];

const RADII = [1, 5, 10, 25, 50, 100, 200];

/**
 * Place names, "near …", and radii. Comes after the tables of words and markets: "صور" alone means
 * photos and "تونس" the country, while "قرب صور" can only be the city.
 */
export const PLACE_PHRASES: Phrases = Object.fromEntries([
  ...Object.entries(REGIONS),
  ...places,
  ...places.map(([name, english]) => [`قرب ${name}`, `Near ${english}`]),
  ...RADII.map((km) => [`${km} كم`, `${km} km`]),
]);
