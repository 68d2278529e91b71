/** The conditions of an item, as listings store them. */
export const CONDITION_OPTIONS = ['جديد', 'كسر زيرو', 'مستعمل', 'يحتاج صيانة'] as const;

export const MAINTAINED_BEFORE = 'تمت صيانة سابقة';
export const SERVICED_OPTIONS = ['لم تتم صيانة سابقة', MAINTAINED_BEFORE] as const;

export const SALE_TYPE_OPTIONS = ['ريسيل', 'من البائع مباشرة', 'من المطور مباشرة'] as const;

const [NEW, OPEN_BOX, USED, NEEDS_REPAIR] = CONDITION_OPTIONS;

/** The first match decides, so "used, needs repair" means that it needs repair. */
const SPELLINGS: [RegExp, string][] = [
  [/كسر\s*(ال)?زيرو|open[\s-]*box/i, OPEN_BOX],
  [/(?<!لا\s*)يحتاج\s*((إلى|الى)\s*)?صيانة|needs?\s*repair|for\s*parts/i, NEEDS_REPAIR],
  // "Unused" contains "used", so it has to come first.
  [/غير\s*مستعمل|\bunused\b/i, NEW],
  [/مستعمل|استعمال|شبه\s*جديد|كالجديد|like[\s-]*new|مجدد|used|refurbished/i, USED],
  [/جديد|\bnew\b/i, NEW],
];

/** Turns a condition into one of `CONDITION_OPTIONS`; an unknown one stays as it is. */
export function normalizeCondition(value: unknown): string {
  const text = String(value ?? '').trim();
  if (!text || (CONDITION_OPTIONS as readonly string[]).includes(text)) return text;
  return SPELLINGS.find(([pattern]) => pattern.test(text))?.[1] ?? text;
}

/** True if sellers are asked about earlier maintenance, which makes no sense for new items. */
export function servicedApplies(condition: unknown): boolean {
  const normalized = normalizeCondition(condition);
  return normalized !== '' && normalized !== NEW;
}
