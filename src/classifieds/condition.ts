/** The states an item can be in; the texts are also the stored values. */
export const CONDITION_OPTIONS = ['جديد', 'كسر زيرو', 'مستعمل', 'يحتاج صيانة'] as const;

export const MAINTAINED_BEFORE = 'تمت صيانة سابقة';
export const SERVICED_OPTIONS = ['لم تتم صيانة سابقة', MAINTAINED_BEFORE] as const;

export const SALE_TYPE_OPTIONS = ['ريسيل', 'من البائع مباشرة', 'من المطور مباشرة'] as const;

const [NEW, OPEN_BOX, USED, NEEDS_REPAIR] = CONDITION_OPTIONS;

/** The first pattern found decides, so "used, needs repair" is an item that needs repair. */
const SPELLINGS: [RegExp, string][] = [
  [/كسر\s*(ال)?زيرو|open[\s-]*box/i, OPEN_BOX],
  [/(?<!لا\s*)يحتاج\s*((إلى|الى)\s*)?صيانة|needs?\s*repair|for\s*parts/i, NEEDS_REPAIR],
  // "Unused" holds the word "used" and means the opposite.
  [/غير\s*مستعمل|\bunused\b/i, NEW],
  [/مستعمل|استعمال|شبه\s*جديد|كالجديد|like[\s-]*new|مجدد|used|refurbished/i, USED],
  [/جديد|\bnew\b/i, NEW],
];

/** The item's condition in the words of `CONDITION_OPTIONS` where it can be recognised. */
export function normalizeCondition(value: unknown): string {
  const text = String(value ?? '').trim();
  if (!text || (CONDITION_OPTIONS as readonly string[]).includes(text)) return text;
  return SPELLINGS.find(([pattern]) => pattern.test(text))?.[1] ?? text;
}

/** Whether it makes sense to ask if the item was maintained before: not for new ones. */
export function servicedApplies(condition: unknown): boolean {
  const state = normalizeCondition(condition);
  return state !== '' && state !== NEW;
}
