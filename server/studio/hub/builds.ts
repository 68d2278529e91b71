import type { CatalogProduct } from '@/core/wire/studio/catalogue';
import { biosCheck, listIn, powerPortCheck } from '@/studio/workspace/tools/compatibility';

type Part = 'cpu' | 'motherboard' | 'memory' | 'gpu' | 'psu' | 'case' | 'cooler' | 'storage';
type Parts = Partial<Record<Part, CatalogProduct>>;

type Side = [part: Part, spec: string];
type Rule = (own: string, other: string) => boolean;

const same: Rule = (own, other) => own.trim().toLowerCase() === other.trim().toLowerCase();
const among: Rule = (own, all) => listIn(all).includes(own.trim().toLowerCase());
const atMost: Rule = (own, most) => Number(own) <= Number(most);

/** Pairs of specs that have to match if the two parts are to work together. */
const CHECKS: [label: string, side: Side, rule: Rule, other: Side][] = [
  ['مقبس المعالج', ['cpu', 'socket'], same, ['motherboard', 'socket']],
  ['نوع الذاكرة', ['memory', 'memoryType'], same, ['motherboard', 'memoryType']],
  ['عدد شرائح الذاكرة', ['memory', 'modules'], atMost, ['motherboard', 'memorySlots']],
  ['سعة الذاكرة', ['memory', 'capacityGb'], atMost, ['motherboard', 'maxMemoryGb']],
  ['واجهة التخزين', ['storage', 'interface'], among, ['motherboard', 'storageInterfaces']],
  ['مقاس اللوحة في الصندوق', ['motherboard', 'formFactor'], among, ['case', 'motherboardFormats']],
  ['مقاس المزود في الصندوق', ['psu', 'formFactor'], among, ['case', 'psuFormats']],
  ['طول البطاقة في الصندوق', ['gpu', 'lengthMm'], atMost, ['case', 'maxGpuMm']],
  ['ارتفاع المبرد في الصندوق', ['cooler', 'heightMm'], atMost, ['case', 'maxCoolerMm']],
  ['مقبس المبرد', ['cpu', 'socket'], among, ['cooler', 'supportedSockets']],
  ['قدرة المزود', ['gpu', 'recommendedPsuW'], atMost, ['psu', 'watts']],
];

/** Checks whether the chosen parts of a computer work together. Returns a line for each check. */
export function checkBuild(parts: Parts): string[] {
  const lines = CHECKS.flatMap(([label, side, rule, otherSide]) => {
    const [part, spec] = side;
    const [otherPart, otherSpec] = otherSide;
    const product = parts[part];
    const otherProduct = parts[otherPart];
    if (!product || !otherProduct) return [];
    const value = product.specs[spec];
    const otherValue = otherProduct.specs[otherSpec];
    if (!value || !otherValue) return `${label}: بيانات غير كافية`;
    return rule(value, otherValue) ? `${label}: متوافق` : `${label}: غير متوافق`;
  });
  const { cpu, motherboard, gpu, psu } = parts;
  if (gpu && psu) {
    lines.push(powerPortCheck(gpu.specs.requiredPowerPorts, psu.specs.availablePowerPorts));
  }
  if (cpu && motherboard) lines.push(biosCheck(cpu, motherboard));
  return lines.length ? lines : ['اختر مكوّنين على الأقل لمقارنتهما.'];
}
