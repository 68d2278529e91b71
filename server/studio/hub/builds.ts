/*
 * Compares the chosen parts of a computer pair by pair and returns readable lines rather than a
 * single verdict. Most checks are rows of `CHECKS`, each naming a spec of one part, a rule, and
 * the spec of another part. The power ports and the BIOS have functions of their own and are added
 * after the table's results.
 */
import type { CatalogProduct } from '@/core/wire/studio/catalogue';
import { biosCheck, listIn, powerPortCheck } from '@/studio/workspace/tools/compatibility';

type Component = 'cpu' | 'motherboard' | 'memory' | 'gpu' | 'psu' | 'case' | 'cooler' | 'storage';
type Components = Partial<Record<Component, CatalogProduct>>;

type Side = [part: Component, spec: string];
/**
 * The order of the arguments matters: the first value has to fit what the second one allows.
 */
type Rule = (value: string, otherValue: string) => boolean;

const isSame: Rule = (value, otherValue) =>
  value.trim().toLowerCase() === otherValue.trim().toLowerCase();
/**
 * The value is put in lower case before the search, so this relies on `listIn` returning its
 * entries in lower case too.
 */
const isAmong: Rule = (value, list) => listIn(list).includes(value.trim().toLowerCase());
/**
 * Specs are text, so they are compared as numbers: "320" fits a limit of "330". Text that isn't a
 * number becomes `NaN` and counts as not fitting.
 */
const isAtMost: Rule = (value, limit) => Number(value) <= Number(limit);

/** Pairs of specs that have to match if the two parts are to work together. */
const CHECKS: [label: string, side: Side, rule: Rule, other: Side][] = [
  ['مقبس المعالج', ['cpu', 'socket'], isSame, ['motherboard', 'socket']],
  ['نوع الذاكرة', ['memory', 'memoryType'], isSame, ['motherboard', 'memoryType']],
  ['عدد شرائح الذاكرة', ['memory', 'modules'], isAtMost, ['motherboard', 'memorySlots']],
  ['سعة الذاكرة', ['memory', 'capacityGb'], isAtMost, ['motherboard', 'maxMemoryGb']],
  ['واجهة التخزين', ['storage', 'interface'], isAmong, ['motherboard', 'storageInterfaces']],
  [
    'مقاس اللوحة في الصندوق',
    ['motherboard', 'formFactor'],
    isAmong,
    ['case', 'motherboardFormats'],
  ],
  ['مقاس المزود في الصندوق', ['psu', 'formFactor'], isAmong, ['case', 'psuFormats']],
  ['طول البطاقة في الصندوق', ['gpu', 'lengthMm'], isAtMost, ['case', 'maxGpuMm']],
  ['ارتفاع المبرد في الصندوق', ['cooler', 'heightMm'], isAtMost, ['case', 'maxCoolerMm']],
  ['مقبس المبرد', ['cpu', 'socket'], isAmong, ['cooler', 'supportedSockets']],
  ['قدرة المزود', ['gpu', 'recommendedPsuW'], isAtMost, ['psu', 'watts']],
];

/** Checks whether the chosen parts of a computer work together. Returns a line for each check. */
export function checkBuild(components: Components): string[] {
  // An empty array adds no line, so a check is left out until both of its parts are chosen.
  const lines = CHECKS.flatMap(([label, side, rule, otherSide]) => {
    const [component, spec] = side;
    const [otherComponent, otherSpec] = otherSide;
    const product = components[component];
    const otherProduct = components[otherComponent];
    if (!product || !otherProduct) return [];
    const value = product.specs[spec];
    const otherValue = otherProduct.specs[otherSpec];
    // A missing spec is reported as too little data, so it isn't mistaken for a mismatch.
    if (!value || !otherValue) return `${label}: بيانات غير كافية`;
    return rule(value, otherValue) ? `${label}: متوافق` : `${label}: غير متوافق`;
  });
  const { cpu, motherboard, gpu, psu } = components;
  if (gpu && psu) {
    lines.push(powerPortCheck(gpu.specs.requiredPowerPorts, psu.specs.availablePowerPorts));
  }
  if (cpu && motherboard) lines.push(biosCheck(cpu, motherboard));
  // With a single part, such as only a processor, no check applies, and the member is asked to
  // choose more.
  return lines.length ? lines : ['اختر مكوّنين على الأقل لمقارنتهما.'];
}
