import { CONDITION_OPTIONS } from '@/classifieds/condition';
import type { CatalogMeta, SpecField } from '@/core/wire/meta';
import { num } from '@/kit/look/format';
import { counted } from '@/locale/counted';
import { coordinates } from '@/locale/locationScope';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { catName } from './names';
import { hasLocation, type SearchQuery } from './query';
import { patch, withCategory, withPlace, withSpec, withSpecs } from './queryChanges';
import { searchFields, type SpecFilterEntry } from './specFilters';

/** One filter of a search. The filter sheet, the chips and the sheets that they open are built from it. */
export interface Facet {
  id: string;
  /**
   * How the filter is set: "choices" by one of its `choices`, "toggle" by a press on its chip, "tag" only
   * in the filter sheet. The other kinds have their own controls.
   */
  kind: 'category' | 'price' | 'location' | 'choices' | 'toggle' | 'spec' | 'tag';
  /** The filter's name, in Arabic. */
  title: string;
  isOn(query: SearchQuery): boolean;
  /** The text of the filter's chip, in the app's language. */
  text(query: SearchQuery, meta: CatalogMeta): string;
  clear(query: SearchQuery): SearchQuery;
  /** The first choice means "any", except for toggles. */
  choices(query: SearchQuery): readonly FacetChoice[];
  /** Set if `kind` is "spec". */
  field?: SpecField;
}

interface FacetChoice {
  ar: string;
  en: string;
  /** The query keys that this choice sets. A key with the value undefined is removed. */
  filters: SearchQuery;
}

export const choiceText = ({ ar, en }: FacetChoice) => say(ar, en);
export const choose = (query: SearchQuery, { filters }: FacetChoice) => patch(query, filters);
export const isChosen = (query: SearchQuery, { filters }: FacetChoice) =>
  keysOf(filters).every((key) => (query[key] || undefined) === filters[key]);

export function toggle(query: SearchQuery, facet: Facet): SearchQuery {
  const [onChoice] = facet.choices(query);
  return facet.isOn(query) || !onChoice ? facet.clear(query) : choose(query, onChoice);
}

/** The number of spec fields that have their own chip. */
const SPEC_CHIPS = 3;

/** Every facet of a search, in the order of the chips. */
export function facetsOf(query: SearchQuery): Facet[] {
  const specs = searchFields(query.cat).slice(0, SPEC_CHIPS).map(specFacet);
  const others = otherSpecsFacet(specs.map(({ id }) => id));
  return [
    CATEGORY_FACET,
    PRICE_FACET,
    LOCATION_FACET,
    SORT_FACET,
    CONDITION_FACET,
    ...specs,
    DATE_FACET,
    ...PERKS,
    ...TAGS,
    others,
  ];
}

const choice = (ar: string, en: string, filters: SearchQuery): FacetChoice => ({ ar, en, filters });

const SUGGESTED = choice('المقترح', 'Suggested', { sort: undefined });
const NEWEST = choice('الأحدث', 'Newest', { sort: 'new_only' });
const NEAREST = choice('الأقرب', 'Nearest', { sort: 'near' });
const OTHER_SORTS = [
  choice('الأقل سعرًا', 'Lowest price', { sort: 'price_asc' }),
  choice('الأعلى سعرًا', 'Highest price', { sort: 'price_desc' }),
  choice('أقل من السوق', 'Below market', { sort: 'deals' }),
  choice('الأكثر مشاهدة', 'Most viewed', { sort: 'popular' }),
];
const SORT_CHOICES = [SUGGESTED, NEWEST, NEAREST, ...OTHER_SORTS];

export const CATEGORY_FACET = facet({
  id: 'category',
  kind: 'category',
  title: 'القسم',
  off: ['كل الأقسام', 'All categories'],
  keys: ['cat'],
  text: ({ cat }, meta) => catName(meta, cat),
  clear: (query) => withCategory(query, undefined),
});

export const PRICE_FACET = facet({
  id: 'price',
  kind: 'price',
  title: 'السعر',
  off: ['السعر', 'Price'],
  keys: ['min', 'max'],
  text: ({ min, max }) => `${say('السعر', 'Price')}: ${num(min ?? 0)}–${max ? num(max) : '∞'}`,
});

const LOCATION_FACET = facet({
  id: 'location',
  kind: 'location',
  title: 'الموقع',
  off: ['الموقع', 'Location'],
  keys: [],
  isOn: hasLocation,
  text: (query, meta) => placeText(meta, query),
  clear: (query) => withPlace(query, {}),
});

export const SORT_FACET = facet({
  id: 'sort',
  kind: 'choices',
  title: 'ترتيب حسب',
  off: ['الترتيب', 'Sort'],
  keys: ['sort'],
  // "Nearest" is offered only if the search has a centre, and then comes second.
  choices: (query) =>
    coordinates(query)
      ? [SUGGESTED, NEAREST, NEWEST, ...OTHER_SORTS]
      : [SUGGESTED, NEWEST, ...OTHER_SORTS],
  // Links from the home page sort by distance even without a centre, when `choices` lacks "nearest".
  text(query) {
    const chosenOption = SORT_CHOICES.find((option) => isChosen(query, option));
    return chosenOption ? choiceText(chosenOption) : '';
  },
});

export const CONDITION_FACET = facet({
  id: 'condition',
  kind: 'choices',
  title: 'حالة المنتج',
  off: ['الحالة', 'Condition'],
  keys: ['condition'],
  choices: () => [
    choice('كل الحالات', 'Any condition', { condition: undefined }),
    ...CONDITION_OPTIONS.map((condition, index) =>
      choice(condition, ['New', 'Open box', 'Used', 'Needs repair'][index] ?? condition, {
        condition,
      }),
    ),
  ],
  text: ({ condition = '' }) => condition,
});

export const DATE_FACET = facet({
  id: 'date',
  kind: 'choices',
  title: 'تاريخ النشر',
  off: ['تاريخ النشر', 'Date listed'],
  keys: ['days'],
  choices: () => [
    choice('أي وقت', 'Any time', { days: undefined }),
    choice('آخر 24 ساعة', 'Last 24 hours', { days: 1 }),
    choice('آخر 7 أيام', 'Last 7 days', { days: 7 }),
    choice('آخر 30 يومًا', 'Last 30 days', { days: 30 }),
  ],
});

export const PERKS: readonly Facet[] = [
  perk('مع صور', 'With photos', { photos: 1 }),
  perk('قابل للتفاوض', 'Negotiable', { negotiable: 1 }),
  perk('يقبل البدل', 'Accepts swap', { swap: 1 }),
  perk('البائع يوصّل', 'Seller delivers', { delivery: 'seller' }),
  perk('موثّق', 'Verified', { verified: true }),
  perk('مجاني', 'Free', { free: 1 }),
  perk('يوجد شحن', 'Shipping', { delivery: 'shipping' }),
  perk('مزادات', 'Auctions', { auction: 1 }),
];

export const ACCOUNT_TYPE_FACET = facet({
  id: 'accountType',
  kind: 'tag',
  title: 'نوع المعلن',
  keys: ['accountType'],
  choices: () => [
    choice('أفراد وشركات', 'Individuals and businesses', { accountType: undefined }),
    choice('أفراد', 'Individuals', { accountType: 'individual' }),
    choice('شركات', 'Businesses', { accountType: 'business' }),
  ],
});

export const RATING_FACET = facet({
  id: 'minRating',
  kind: 'tag',
  title: 'تقييم الإعلان',
  keys: ['minRating'],
  choices: () => [
    choice('كل التقييمات', 'Any rating', { minRating: undefined }),
    choice('4 نجوم فأكثر', '4+ stars', { minRating: 4 }),
    choice('3 نجوم فأكثر', '3+ stars', { minRating: 3 }),
  ],
  text: ({ minRating }) => say(`${minRating} نجوم فأكثر`, `${minRating}+ stars`),
});

export const PROPERTY_TYPE_FACET = facet({
  id: 'propertyType',
  kind: 'tag',
  title: 'نوع العقار',
  keys: ['propertyType'],
  choices: () => [
    choice('كل العقارات', 'All properties', { propertyType: undefined }),
    choice('شقق', 'Apartments', { propertyType: 'شقق' }),
    choice('فيلات', 'Villas', { propertyType: 'فيلات' }),
    choice('أراضي', 'Land', { propertyType: 'أراضي' }),
  ],
  text: ({ propertyType = '' }) => propertyType,
});

const ROOMS_FACET = facet({
  id: 'rooms',
  kind: 'tag',
  title: 'عدد الغرف',
  keys: ['rooms'],
  text: ({ rooms }) => counted(rooms ?? 0, 'غرفة'),
});

const SELLER_FACET = facet({
  id: 'seller',
  kind: 'tag',
  title: 'المعلن',
  keys: ['seller'],
  text: () => say('إعلانات هذا البائع', 'This seller'),
});

/** Filters whose chip shows only while they are set. */
const TAGS = [ACCOUNT_TYPE_FACET, RATING_FACET, PROPERTY_TYPE_FACET, ROOMS_FACET, SELLER_FACET];

function perk(ar: string, en: string, filters: SearchQuery): Facet {
  const onChoice = choice(ar, en, filters);
  return facet({
    id: Object.entries(filters).join(),
    kind: 'toggle',
    title: ar,
    off: [ar, en],
    keys: keysOf(filters),
    isOn: (query) => isChosen(query, onChoice),
    choices: () => [onChoice],
  });
}

function specFacet(field: SpecField): Facet {
  const findEntry = (query: SearchQuery) => query.specs?.find(({ key }) => key === field.key);
  return facet({
    id: field.key,
    kind: 'spec',
    title: field.label,
    off: [field.label, field.label],
    keys: ['specs'],
    isOn: (query) => findEntry(query) !== undefined,
    text: (query) => `${translate(field.label)}: ${specText(findEntry(query), field)}`,
    clear: (query) => withSpec(query, field.key),
    field,
  });
}

/** One chip for all spec filters that have no chip of their own. */
function otherSpecsFacet(chipKeys: readonly string[]): Facet {
  const otherSpecs = (query: SearchQuery) =>
    (query.specs ?? []).filter(({ key }) => !chipKeys.includes(key));
  return facet({
    id: 'specs',
    kind: 'tag',
    title: 'مواصفات القسم',
    keys: ['specs'],
    isOn: (query) => otherSpecs(query).length > 0,
    text: (query) =>
      say(`مواصفات (${otherSpecs(query).length})`, `Specs (${otherSpecs(query).length})`),
    clear: (query) =>
      withSpecs(
        query,
        (query.specs ?? []).filter(({ key }) => chipKeys.includes(key)),
      ),
  });
}

interface FacetDefinition extends Partial<Facet> {
  id: string;
  kind: Facet['kind'];
  title: string;
  /** The chip's text while the filter isn't set. */
  off?: [ar: string, en: string];
  /** The filter's keys in the query: it is on while one of them is set, and `clear` removes them. */
  keys: (keyof SearchQuery)[];
}

function facet({
  keys,
  off = ['', ''],
  text,
  choices = () => [],
  isOn = (query) => keys.some((key) => query[key]),
  clear = (query) => patch(query, Object.fromEntries(keys.map((key) => [key, undefined]))),
  ...row
}: FacetDefinition): Facet {
  return {
    ...row,
    choices,
    isOn,
    clear,
    text(query, meta) {
      const offText = say(...off);
      if (!isOn(query)) return offText;
      const chosenOption = choices(query).find((option) => isChosen(query, option));
      return text?.(query, meta) || (chosenOption && choiceText(chosenOption)) || offText;
    },
  };
}

function keysOf(filters: SearchQuery) {
  return Object.keys(filters) as (keyof SearchQuery)[];
}

/** The chip's text for the location of a search. */
function placeText({ govs }: Pick<CatalogMeta, 'govs'>, query: SearchQuery): string {
  const { lat, radius } = query;
  const place =
    govs.flatMap(({ cities }) => cities).find(({ id }) => id === query.city)?.name ||
    govs.find(({ id }) => id === query.gov)?.name ||
    query.localCity ||
    query.region ||
    query.district ||
    (lat !== undefined && say('موقعي', 'My location'));
  return [place && translate(place), radius && say(`${radius} كم`, `${radius} km`)]
    .filter(Boolean)
    .join(' · ');
}

function specText(entry: SpecFilterEntry | undefined, { unit }: SpecField): string {
  const { value, min = 0, max = '∞' } = entry ?? {};
  if (value) return translate(value);
  // Numbers aren't formatted: 2015 may be a year.
  return [`${min}–${max}`, unit && translate(unit)].filter(Boolean).join(' ');
}
