/*
 * Runs typed Arabic sentences through `naturalSearch` with a small catalogue and compares the
 * whole result. A filter that is found by mistake fails a row just as a missing one does, and `q`
 * shows which words were left over.
 */
import { naturalSearch, type TypedSearch } from './freeText';

/**
 * The cities include "مدينة" beside "مدينة نصر", so the longer name has to be tried first, and
 * "بدر", which must not be found inside "بدروم".
 */
const meta = {
  cats: ['cars سيارات', 'mobiles موبايلات', 'real-estate عقارات', 'home المنزل والحديقة'].map(
    (line, id) => {
      // The first word is the slug and the rest is the name, which may itself have several words.
      const [slug = '', ...name] = line.split(' ');
      return { id, slug, name: name.join(' '), icon: '', tint: '', subs: [] };
    },
  ),
  govs: [
    { id: 1, name: 'القاهرة', cities: ['مدينة نصر', 'بدر', 'مدينة'].map(city(10)) },
    { id: 2, name: 'الغربية', cities: ['طنطا', 'الإبراهيمية'].map(city(20)) },
  ],
};

/**
 * Ids count up from `from`: the second city of `city(20)` gets 21.
 */
function city(from: number) {
  return (name: string, at: number) => ({ id: from + at, name, lat: 30, lng: 31 });
}

// Some rows pin down how amounts are put together: "4 مليون و ٥٠٠ ألف" is 4 × 1,000,000 + 500 ×
// 1,000 = 4,500,000. In "900 128 جيجا" the price ends at 900, because a number grouped with spaces
// must end with 0. When a city is found, the governorate's name stays in `q`.
test.each<[string, TypedSearch]>([
  ['عايز عربية تحت 300 الف', { q: '', cat: 'cars', max: 300_000 }],
  ['ايفون 13 بحد أقصى 20,000 جنيه', { q: 'ايفون 13', max: 20_000 }],
  ['ايفون اقل من 100 دينار', { q: 'ايفون', max: 100 }],
  ['موبايل تحت ٥٠٠٠', { q: '', cat: 'mobiles', max: 5000 }],
  ['غسالة بميزانية ٣٠٠٬٠٠٠', { q: 'غسالة', max: 300_000 }],
  ['شقة حتى 1.5 مليون', { q: '', cat: 'real-estate', max: 1_500_000 }],
  ['شقة تحت 2,5 مليون', { q: '', cat: 'real-estate', max: 2_500_000 }],
  ['شقة تحت ٢،٥ مليون', { q: '', cat: 'real-estate', max: 2_500_000 }],
  ['شقة تحت 300 000 جنيه', { q: '', cat: 'real-estate', max: 300_000 }],
  ['شقة تحت 1 250 000', { q: '', cat: 'real-estate', max: 1_250_000 }],
  ['ايفون تحت 900 128 جيجا', { q: 'ايفون 128 جيجا', max: 900 }],
  ['سيارة تحت 300k', { q: '', cat: 'cars', max: 300_000 }],
  ['كنبة تحت 3000, جديدة', { q: 'كنبة جديدة', max: 3000 }],
  ['سيارة تحت مليون', { q: '', cat: 'cars', max: 1_000_000 }],
  ['سيارة تحت مليون ونص', { q: '', cat: 'cars', max: 1_500_000 }],
  ['شقة تحت 4 مليون و ٥٠٠ ألف', { q: '', cat: 'real-estate', max: 4_500_000 }],
  ['شقة تحت 5 ملايين', { q: '', cat: 'real-estate', max: 5_000_000 }],
  ['شقة تحت 3 مليار و 500 مليون', { q: '', cat: 'real-estate', max: 3_500_000_000 }],
  ['كنبة تحت 3000 ونضيفة', { q: 'كنبة ونضيفة', max: 3000 }],
  // Two numbers to the app: the server reads it.
  ['كنبة حتى 2.500', { q: 'كنبة حتى 2.500' }],
  ['شقة حتى 1.500.000', { q: 'حتى 1.500.000', cat: 'real-estate' }],
  ['شقة حتى 2.125 مليون', { q: '', cat: 'real-estate', max: 2_125_000 }],
  ['كنبة تحت 5000 جديدة', { q: 'كنبة جديدة', max: 5000 }],
  ['كنبة 5000 تحت', { q: 'كنبة 5000 تحت' }],
  ['ابحث عن كنبة', { q: 'كنبة' }],
  ['عايز آيفون ١٣ أزرق في طنطا', { q: 'آيفون ١٣ أزرق', city: 20 }],
  ['شقة في طنطا', { q: '', cat: 'real-estate', city: 20 }],
  ['شقة بمدينة نصر القاهرة', { q: 'القاهرة', cat: 'real-estate', city: 10 }],
  ['كنبة بالقاهرة', { q: 'كنبة', gov: 1 }],
  ['كنبة في الابراهيمية', { q: 'كنبة', city: 21 }],
  ['بدروم للبيع', { q: 'بدروم للبيع' }],
  ['تحت ,.', { q: 'تحت ,.' }],
])('%s', (typed, found) => expect(naturalSearch(typed, meta)).toEqual(found));
