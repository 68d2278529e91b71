/** @jest-environment node */
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';
import { TRENDING } from '../seed/trending';

/**
 * All tests in the file share this one marketplace, and none of them adds a listing, so the
 * expected totals and first titles rest on the data it starts with. A test that added, sold or hid
 * a listing here could change the results of the tests after it.
 */
const market = createMarketplace();

/**
 * Sends a real request through the marketplace's routes, so a test covers parsing, rewording,
 * ranking and paging together. The two results differ in scope: `total` counts every match, while
 * `titles` holds one page, which may include a promoted listing. That listing goes in at index 3,
 * or at the end of a shorter page, so the first title is still a true result.
 */
async function search(q: string, country = 'EG', filters: Record<string, string> = {}) {
  // URLSearchParams encodes the Arabic text, spaces and signs. Without it, the plus in
  // "+966501234567" would arrive as a space. The filters are spread last, so a filter called
  // `country` or `q` would replace the argument.
  const address = `http://local/api/m/listings?${new URLSearchParams({ country, q, ...filters })}`;
  const reply = await market.fetch(new Request(address));
  const { items, total } = (await reply.json()) as { items: { title: string }[]; total: number };
  return { titles: items.map(({ title }) => title), total };
}

/**
 * The parameters are in the order of the rows in the table by country below, which passes this
 * function directly as its callback. Changing the order here means changing those rows, too.
 */
async function expectResults(country: string, input: string, total: number, first: string) {
  const results = await search(input, country);
  expect(results.total).toBe(total);
  // A search without results has no first title, and `toMatch` accepts only strings, hence the
  // empty fallback. An empty `first` gives the pattern "^", which matches any title: such rows
  // check the total alone. The text goes into the pattern unescaped, so brackets or dots in it
  // would act as pattern characters.
  expect(results.titles[0] ?? '').toMatch(new RegExp(`^${first}`));
}

// Each total belongs to the search that was finally answered, which may be a corrected or
// shortened wording, so a new synonym or listing can change rows that look unrelated. Some rows
// work as pairs: "58101-F2A00" finds a part, but "58102-F2A00" has to find nothing, because
// `correct` leaves a piece alone if all its words contain digits. The callback puts 'EG' in front,
// since these rows have no country.
test.each<[input: string, total: number, first: string]>([
  // Condition, price, rent or sale.
  ['ايفون مستعمل', 2, 'آيفون 13'],
  ['عربية مستعملة تحت 500 الف', 3, 'نيسان صني'],
  ['سيارة زيرو', 0, ''],
  ['موبايل جديد', 3, 'شاومي ريدمي'],
  ['ايفون من 10000 ل 20000', 1, 'آيفون 11'],
  ['ايفون 13 ب ٢٥ الف', 1, 'آيفون 13'],
  ['شقه للايجار', 6, 'شقة للإيجار'],
  ['شقة للبيع في اسكندرية', 1, 'شقة في سموحة'],
  ['نقل عفش القاهرة', 1, 'نقل عفش'],
  ['شقة مفروشة', 4, 'شقة للإيجار مفروشة'],
  ['حاجة ببلاش', 5, ''],
  ['شقة ٣ غرف و صالة', 7, 'شقة 145 متر'],
  ['شقة 7 غرف', 15, 'شقة 145 متر'],
  ['شقة ايجار 8000', 1, 'إيجار شقة'],
  ['ايجار عربية 2023', 1, 'إيجار هيونداي'],
  ['ارض 300 متر', 1, 'أرض مباني'],
  ['شقة 120 متر', 8, 'شقة للإيجار مفروشة'],
  ['شقة ايجار مش مفروشة', 2, 'شقة للإيجار غير مفروشة'],
  ['تلفون ايفون رخيص', 3, 'آيفون 11'],
  ['موبايل رخيص', 9, 'نوكيا'],
  // Numbers that aren't prices, and words with two meanings.
  ['شاشة 4k', 1, 'شاشة سامسونج'],
  ['حصان', 1, 'فرس عربي'],
  ['خاتم دهب', 1, 'دبلة فضة'],
  ['رحلة دهب', 1, 'رحلة سفاري'],
  ['قاعة 80 فرد', 1, 'قاعة'],
  ['ايفون 128 جيجا', 1, 'آيفون 13'],
  ['باور بانك 20000', 1, 'باور بانك'],
  // Year and mileage.
  ['2019', 1, 'هيونداي إلنترا'],
  ['عربية من 2015 ل 2020', 3, 'هيونداي إلنترا'],
  ['عربيات 2015-2020', 3, 'هيونداي إلنترا'],
  ['كورولا بعد 2018', 1, 'تويوتا كورولا'],
  ['عربية اقل من 2015', 2, 'شيفروليه أوبترا'],
  ['used car from 2018', 5, 'هيونداي إلنترا'],
  ['موبايل تحت 2000', 2, 'نوكيا'],
  ['فلتر زيت تويوتا تحت 2000', 1, 'فلتر زيت'],
  ['عربية تحت 50 الف كيلو', 3, 'سكودا'],
  // Amounts in words, and with separated thousands.
  ['شقة من مليون لمليونين', 2, 'شقة 110 متر'],
  ['شقة بين مليون ومليونين', 2, 'شقة 110 متر'],
  ['عربية من نص مليون لمليون', 2, 'هيونداي إلنترا'],
  ['شقة تحت 2,5 مليون', 8, 'شقة 110 متر'],
  ['عربية تحت 500 000', 4, 'نيسان صني'],
  ['عربية تحت 500000 ج.م', 4, 'نيسان صني'],
  ['موبايل حدود 15000', 6, 'شاومي ريدمي'],
  ['موبايل 15000', 6, 'شاومي ريدمي'],
  ['موبايل 12 500 جنيه', 4, 'آيفون 11'],
  ['موبايل بخمس تلاف', 2, 'نوكيا'],
  ['موبايل بخمستاشر الف', 6, 'شاومي ريدمي'],
  ['كتاب بميت جنيه', 9, 'يوميات نائب'],
  ['phone 10k', 3, 'أوبو'],
  ['apartment under 2m', 8, 'شقة 110 متر'],
  ['شقة فوق 5 مليون', 4, 'شقة في سموحة'],
  // "Without" and "no".
  ['عربية بدون حوادث', 3, 'هيونداي إلنترا'],
  ['car without accidents', 3, 'هيونداي إلنترا'],
  ['شغل من غير خبرة', 3, 'خدمة عملاء'],
  ['وظائف لا تشترط خبرة', 3, 'خدمة عملاء'],
  ['شقة بدون عفش', 2, 'شقة للإيجار غير مفروشة'],
  ['ايفون بدون خدوش', 3, 'آيفون'],
  // Numbers with their unit.
  ['موبايل 8 رام', 4, ''],
  ['لابتوب رام 16', 2, 'لابتوب ديل'],
  ['شقة الدور الاول', 2, 'إيجار شقة'],
  ['شقة دور تالت', 2, 'شقة 110 متر'],
  ['apartment 3rd floor', 2, 'شقة 110 متر'],
  ['tv 55 inch', 1, 'شاشة سامسونج'],
  ['58101-F2A00', 1, 'تيل فرامل أمامي'],
  ['58101F2A00', 1, 'تيل فرامل أمامي'],
  // Colours.
  ['عربية بيضاء', 2, 'تويوتا كورولا'],
  ['سيارة زرقا', 1, 'سكودا'],
  ['black iphone', 1, 'آيفون 11'],
  // Colloquial words for the condition.
  ['رواية زي الجديد', 1, 'مجموعة روايات'],
  ['عربية مش مستعملة', 0, ''],
  // Typing errors.
  ['iphoen 13', 1, 'آيفون 13'],
  ['نيسنا صني', 1, 'نيسان صني'],
  // Numbers that belong to a model's name.
  ['iphone 15 pro max 256', 1, 'آيفون 15 برو'],
  ['galaxy s23', 1, 'سامسونج S23'],
  ['moving furniture', 1, 'نقل عفش'],
  ['عربية مش اكتر من 500 الف', 4, 'نيسان صني'],
  // Greetings and polite phrases.
  ['هل يوجد ايفون 13', 1, 'آيفون 13'],
  ['السلام عليكم محتاج عربية', 9, 'هيونداي إلنترا'],
  ['لو سمحت حد عنده ايفون 13', 1, 'آيفون 13'],
  ['how much is iphone 13', 1, 'آيفون 13'],
  ['السلام عليكم ورحمة الله', 0, ''],
  ['أنا', 1, 'أنا'],
  // Words joined to "و" (and), and different words that look alike.
  ['طوابع', 1, 'عملات وطوابع'],
  ['طابع بريد', 1, 'عملات وطوابع'],
  ['طابعات', 1, 'طابعة'],
  ['عملات', 1, 'عملات وطوابع'],
  ['عملاء', 1, 'خدمة عملاء'],
  ['مفرمة', 1, 'خلاط ومفرمة'],
  ['توصيل', 1, 'سائق'],
  // English names, whose last word says what the thing is.
  ['phone charger', 1, 'باور بانك'],
  ['laptop charger', 1, 'باور بانك'],
  ['wedding dress', 1, 'فستان'],
  ['brake pads', 2, 'تيل فرامل'],
  ['lenovo legion', 1, 'لابتوب جيمنج لينوفو'],
  ['part time job', 1, 'خدمة عملاء دوام جزئي'],
  ['mattress', 2, 'مرتبة'],
  // Synonyms, other spellings and other languages.
  ['ابغى جوال سامسونق', 3, 'سامسونج S23'],
  ['فلل زايد', 1, 'فيلا مستقلة'],
  ['لاب توب', 3, ''],
  ['تليفزيون سامسونج', 1, 'شاشة سامسونج'],
  ['هونداى النترا 2019', 1, 'هيونداي إلنترا'],
  ['corolla 2021', 1, 'تويوتا كورولا'],
  ['iphone13 used', 1, 'آيفون 13'],
  ['flat for rent in maadi', 4, 'شقة للإيجار مفروشة بالمعادي'],
  ['بلايستشن', 2, 'بلايستيشن 5'],
  ['constructor', 0, ''],
  ['شقة تمليك اسكندريه', 1, 'شقة في سموحة'],
  ['شغل من البيت', 2, 'مطور واجهات'],
  ['منزل للبيع', 16, 'شقة 145'],
  ['كتب', 27, 'مجموعة روايات'],
  ['وظيفة بدون خبرة', 3, 'خدمة عملاء'],
  // With a budget, listings that cost far less come last.
  ['عربية من 300 الى 500 الف', 2, 'نيسان صني'],
  ['شقة بمليون ونص', 7, 'شقة 90 متر'],
  ['شقة ٤ مليون و ٥٠٠ الف', 10, 'شقة 145 متر'],
  ['شقة تحت 5 ملايين', 11, 'شقة 145 متر'],
  ['شقة 20 الف المعادي', 2, 'شقة للإيجار بزهراء'],
  ['عربية تحت نص مليون', 4, 'نيسان صني'],
  ['عربية ماشية 46 الف', 1, 'تويوتا كورولا'],
  // Missing spaces, phonetic spellings, missing letters and superfluous words.
  ['موتسكل', 2, 'موتوسيكل'],
  ['نضارة شمس', 1, 'نظارة شمس'],
  ['كنبا مودرن', 1, 'كنبة ركنة'],
  ['gsm', 0, ''],
  ['شيفورليه', 2, 'شيفروليه'],
  ['وظائف محاسبين', 3, 'مطلوب محاسب'],
  ['ساحل شمالي شاليه', 3, 'شاليه'],
  ['حجز قاعة', 1, 'قاعة'],
  ['شقةللايجار', 6, 'شقة للإيجار'],
  ['3arabeya nissan', 1, 'نيسان صني'],
  ['nike shoes 43', 1, 'كوتشي نايك'],
  ['ايفون 13 برو', 1, 'آيفون 13'],
  ['كاميرا تصوير', 2, 'كاميرا'],
  ['iPhone 13 Pro Max 256GB', 1, 'آيفون 13'],
  ['عربية ٧ راكب', 9, 'هيونداي إلنترا'],
  // The thing itself, not listings that only mention it.
  ['تلاجة', 2, 'تلاجة توشيبا'],
  ['قطة', 2, 'قطة شيرازي'],
  ['تلفزيون', 5, 'تلفزيون'],
  ['شاحن', 1, 'باور بانك'],
  ['كوتش عربية', 1, 'طقم جنوط'],
  ['هيونداي', 6, 'هيونداي إلنترا'],
  ['اثاث مستعمل', 7, 'كنبة ركنة'],
  ['اجهزة كهربائية', 7, 'تلاجة'],
  ['شاليه للكراء', 2, 'شاليه'],
  ['شقة تحت 120 متر تحت 2 مليون', 6, 'شقة 110 متر'],
  ['شقة تحت 8000 م نصر', 0, ''],
  // Sets ("طقم") of something.
  ['طقم كنب', 2, 'كنبة ركنة'],
  ['طقم جنوط', 1, 'طقم جنوط'],
  ['طقم', 4, ''],
  // Phone numbers aren't prices.
  ['01012345678', 0, ''],
  ['+966501234567', 0, ''],
  ['سيارة 299999', 2, 'فيات 128'],
  ['شقة 12000000', 14, 'شقة 145 متر'],
  ['😀', 0, ''],
  // Phonetic spellings in Latin letters.
  ['modern', 2, 'كنبة ركنة مودرن'],
  ['sherazi', 1, 'قطة شيرازي'],
  ['matbakh', 2, 'مطبخ'],
  ['kanaba gadida', 1, 'أنتريه كلاسيك'],
  ['wheels', 0, ''],
  ['tesla', 0, ''],
  ['candle', 0, ''],
  // Nobody sells these things, and nothing else is offered instead.
  ['جراب ايفون', 0, ''],
  ['سخان', 0, ''],
  ['كاشير', 0, ''],
  ['تحفة', 0, ''],
  ['فلوس قديمة', 0, ''],
  ['عباية', 0, ''],
  ['مخدات', 0, ''],
  ['سجاير', 0, ''],
  ['اكس بوكس', 0, ''],
  ['1931', 0, ''],
  ['58102-F2A00', 0, ''],
])('a search for "%s" finds %d, first "%s"', (input, total, first) =>
  expectResults('EG', input, total, first),
);

// Here the country comes first, so that each row fits the parameters of `expectResults`. The two
// rows with 13.000 and 13000 dinars belong together: the point separates thousands, and both
// spellings have to find the same single car.
test.each<[country: string, input: string, total: number, first: string]>([
  ['AE', 'cleaning ac', 1, 'تنظيف مكيفات'],
  ['KW', 'بلستيشن', 1, 'بلايستيشن 5'],
  ['KW', '55512345', 0, ''],
  ['JO', 'سيارة تحت 13.000 دينار', 1, 'مازدا'],
  ['JO', 'سيارة تحت 13000 دينار اردني', 1, 'مازدا'],
  ['KW', 'سيارة تحت 17.000.000 دينار', 1, 'نيسان باترول'],
  ['MA', 'طوموبيل كازا', 1, 'داسيا'],
  ['MA', 'logan diesel', 1, 'داسيا'],
  ['MA', 'car in casablanca', 1, 'داسيا'],
  ['SA', 'تمر سكري', 1, 'قهوة عربية وتمر'],
  ['SA', 'موتر للبيع', 3, 'لاندكروزر'],
  ['SA', 'غرفة نوم', 0, ''],
])('a search in %s for "%s" finds %d, first "%s"', expectResults);

// Categories come before makes, title beginnings and places in the reply, so a matching category
// is expected first. "iph" shows the other case: the label is the first two words of a title,
// found through a synonym. Such terms are sorted by views, so a matching listing with more views
// would take its place.
test.each([
  ['عرب', 'سيارات'],
  ['iph', 'آيفون 15'],
  ['شاشة', 'تلفزيونات وشاشات'],
  ['ثلاج', 'ثلاجات وفريزرات'],
  ['طوابع', 'عملات وطوابع مقتناة'],
])('the first suggestion for "%s" is "%s"', async (input, first) => {
  const address = `http://local/api/m/search/suggest?${new URLSearchParams({ country: 'EG', q: input })}`;
  const reply = await market.fetch(new Request(address));
  const { items } = (await reply.json()) as { items: { label: string }[] };
  // With no suggestions at all, the label is undefined and the comparison fails with a readable
  // message instead of a TypeError.
  expect(items[0]?.label).toBe(first);
});

test('every listing is found by its own title', async () => {
  const titles: string[] = [];
  // Goes on as long as all pages so far were full. With 113 listings, page 6 brings 13 titles, and
  // 113 isn't 6 × 20, so the loop ends; with exactly 120, it ends after an empty page 7. The 20
  // has to equal PAGE_SIZE in the search route. The empty search text matters as well: with a
  // text, page 1 could contain a promoted listing as its 21st title.
  for (let page = 1; titles.length === (page - 1) * 20; page++) {
    titles.push(...(await search('', 'EG', { page: String(page) })).titles);
  }
  const lost: string[] = [];
  for (const title of titles) {
    // Only the first page is read, so a listing counts as lost even if it is found but ranked too
    // low to appear there.
    if (!(await search(title)).titles.includes(title)) lost.push(title);
  }
  // Without this check, an empty first page would end the loop at once and the test would pass
  // without having searched for anything.
  expect(titles.length).toBeGreaterThan(100);
  // Comparing the whole list names all the lost titles in one failure, instead of stopping at the
  // first.
  expect(lost).toEqual([]);
});

test('a category’s results begin with its main subcategory', async () => {
  // Filters are strings because they travel in the address. A string given to `toMatch` may occur
  // anywhere in the title, unlike the anchored pattern in `expectResults`.
  const used = await search('مستعملة', 'EG', { cat: 'cars', max: '500000' });
  expect(used.titles[0]).toMatch('نيسان صني');
  const phones = await search('', 'EG', { cat: 'mobiles', max: '15000' });
  // Joining the first three titles lets one assertion cover them all. There is no search text
  // here, so their order can't come from matching words.
  expect(phones.titles.slice(0, 3).join()).not.toMatch('ساعة');
});

// Turns the lists by country into one row per search: a country with two searches gives two rows,
// each with the text first, as the test's name and callback expect. A search added to TRENDING is
// therefore tested without a change here. It also passes if only a reworded version of it finds
// something.
test.each(
  Object.entries(TRENDING).flatMap(([country, queries]) => queries.map((q) => [q, country])),
)('the frequent search "%s" finds something in %s', async (q, country) =>
  expect((await search(q, country)).total).toBeGreaterThan(0),
);

test('a market without frequent searches doesn’t get those of other markets', async () => {
  const { items } = await visitorsOf(market).guest.call('search-intents?country=IQ');
  // The list has to be there and be empty; a reply without `items` would fail, too.
  expect(items).toEqual([]);
});
