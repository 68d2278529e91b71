import { isDay } from '@/lib/dates';
import { httpsUrl } from '@/lib/httpsUrl';

/** The specs that tell whether computer parts and accessories fit together. */
export const componentFields = {
  sourceUrl: 'رابط مصدر المواصفات HTTPS',
  sourceDate: 'تاريخ مراجعة المصدر YYYY-MM-DD',
  biosVersion: 'إصدار BIOS الموجود على اللوحة',
  biosCpuSupport: 'دعم المعالج: الموديل@إصدار BIOS — افصل بفاصلة',
  requiredPowerPorts: 'موصلات البطاقة المطلوبة: نوع:عدد — افصل بفاصلة',
  availablePowerPorts: 'موصلات المزود المتاحة: نوع:عدد — افصل بفاصلة',
  compatibleModels: 'موديلات الملحق المدعومة: الماركة/الموديل — افصل بفاصلة',
  connector: 'نوع منفذ التوصيل',
  protocols: 'بروتوكولات التوصيل — افصل بفاصلة',
  socket: 'مقبس المعالج',
  memoryType: 'نوع الذاكرة',
  formFactor: 'مقاس اللوحة أو المزود',
  motherboardFormats: 'مقاسات اللوحات المقبولة — افصل بفاصلة',
  psuFormats: 'مقاسات المزود المقبولة — افصل بفاصلة',
  supportedSockets: 'مقابس المبرد المقبولة — افصل بفاصلة',
  interface: 'واجهة التخزين',
  storageInterfaces: 'واجهات التخزين المقبولة — افصل بفاصلة',
  heightMm: 'ارتفاع المبرد بالمليمتر',
  maxCoolerMm: 'أقصى ارتفاع للمبرد',
  modules: 'عدد شرائح الذاكرة',
  memorySlots: 'عدد شقوق الذاكرة',
  capacityGb: 'سعة الذاكرة بالجيجابايت',
  maxMemoryGb: 'أقصى سعة ذاكرة',
  powerConnectors: 'عدد موصلات طاقة البطاقة',
  gpuPowerConnectors: 'عدد موصلات البطاقة في المزود',
  lengthMm: 'طول البطاقة بالمليمتر',
  maxGpuMm: 'أقصى طول بطاقة يستوعبه الصندوق',
  recommendedPsuW: 'قدرة المزود الموصى بها للبطاقة بالواط',
  watts: 'قدرة مزود الطاقة بالواط',
} as const;

/** Whether a spec is a number, as the last twelve of `componentFields` are. */
export const isNumericSpec = (key: string): boolean =>
  Object.keys(componentFields).slice(-12).includes(key);

const MAX_NUMBER = 100_000;
const PORTS = /^[\w-]+\s*:\s*[1-9]\d?$/;

/** Returns the specs unchanged, or throws a message about what is wrong. */
export function validateSpecs<T extends Readonly<Record<string, string>>>(specs: T): T {
  const isInRange = (value: string) => Number(value) > 0 && Number(value) <= MAX_NUMBER;
  const hasWrongNumber = Object.entries(specs).some(
    ([key, value]) => value && isNumericSpec(key) && !isInRange(value),
  );
  if (hasWrongNumber) {
    throw new Error('المواصفات الرقمية يجب أن تكون أكبر من صفر وفي نطاق صالح.');
  }

  const specOf = (key: string) => (Object.hasOwn(specs, key) ? specs[key] : undefined);
  const source = specOf('sourceUrl');
  const date = specOf('sourceDate');
  if (source && !httpsUrl(source)) throw new Error('أدخل رابط مصدر HTTPS صالحًا.');
  if (date && !isPastDay(date)) throw new Error('تاريخ مراجعة المصدر غير صالح.');
  for (const ports of [specOf('requiredPowerPorts'), specOf('availablePowerPorts')]) {
    if (ports && !ports.split(',').every((port) => PORTS.test(port.trim()))) {
      throw new Error('اكتب الموصلات بصيغة نوع:عدد، وافصل الأنواع بفاصلة.');
    }
  }
  return specs;
}

/** Adds the specs that were typed as lines "name: value". Lines without a colon are ignored. */
export function specsFrom(
  components: Readonly<Record<string, string>>,
  lines: readonly string[],
): Record<string, string> {
  const specs = new Map(Object.entries(components).filter(([, value]) => value));
  for (const line of lines) {
    const colon = line.indexOf(':');
    if (colon >= 0) specs.set(line.slice(0, colon).trim(), line.slice(colon + 1).trim());
  }
  return Object.fromEntries(specs);
}

const isPastDay = (day: string): boolean => isDay(day) && Date.parse(day) <= Date.now();
