/*
 * Builds the English phrases that mention a market by combining each code's Arabic name from
 * regions with its English name from NAMES. The table is computed once, when the module loads, and
 * its keys follow the Arabic names in regions.
 */
import { MARKETS, regions, type MarketCode } from '../markets';
import { withArticle } from '../withArticle';
import type { Phrases } from './phrases';

/**
 * Record over MarketCode makes the compiler reject a missing or unknown code.
 */
const NAMES: Readonly<Record<MarketCode, string>> = {
  EG: 'Egypt',
  SA: 'Saudi Arabia',
  AE: 'United Arab Emirates',
  KW: 'Kuwait',
  QA: 'Qatar',
  BH: 'Bahrain',
  OM: 'Oman',
  JO: 'Jordan',
  LB: 'Lebanon',
  SY: 'Syria',
  IQ: 'Iraq',
  PS: 'Palestine',
  YE: 'Yemen',
  LY: 'Libya',
  TN: 'Tunisia',
  DZ: 'Algeria',
  MA: 'Morocco',
  MR: 'Mauritania',
  SD: 'Sudan',
  SO: 'Somalia',
  DJ: 'Djibouti',
  KM: 'Comoros',
};

/** Each market's name and the sentences that screens build around it. */
export const MARKET_PHRASES: Phrases = Object.fromEntries(
  MARKETS.flatMap((code) => {
    const arabic = regions[code].name;
    const english = withArticle(NAMES[code]);
    // Ten pairs per market; flatMap joins them into one list. For EG, the market phrase becomes
    // "Egypt market", using the bare name.
    return [
      [arabic, NAMES[code]],
      [`في ${arabic}`, `In ${english}`],
      [`كل ${arabic}`, `All of ${english}`],
      [`داخل ${arabic}`, `Inside ${english}`],
      [`سوق ${arabic}`, `${NAMES[code]} market`],
      [`أبقى في ${arabic}`, `Stay in ${english}`],
      [`السلعة في ${arabic}`, `Item in ${english}`],
      [`خارج ${arabic} فقط`, `Outside ${english} only`],
      [`في ${arabic} فقط`, `In ${english} only`],
      [`في ${arabic} ودول أخرى`, `In ${english} and other countries`],
    ];
  }),
);
