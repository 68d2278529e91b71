import { isMarket, regions } from '@/locale/markets';

import { Fault } from '../fault';

/** Market, currency and place of a listing. Places outside Egypt are typed, so their names are checked. */
export function checkedPlace(country = '', localCity = '', region = '') {
  const market = country || 'EG';
  if (!isMarket(market)) throw new Error('اختر سوقًا متاحًا.');
  const { currency } = regions[market];
  if (market === 'EG') return { market, currency, localCity: '', region: '' };
  return {
    market,
    currency,
    localCity: checkedName('localCity', localCity),
    region: checkedName('region', region),
  };
}

function checkedName(field: string, text: string): string {
  const name = text.trim();
  if (name.length < 2 || name.length > 80)
    throw new Fault(field, 'أدخل المدينة والمنطقة أو الإمارة.');
  return name;
}
