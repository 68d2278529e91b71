import type { CatalogProduct } from '@/core/wire/studio/catalogue';

// These checks compare the specs that sellers have entered. A missing spec never counts as compatible.

/** Compares the model, port and protocols of an accessory with those of a device. */
export const accessoryChecks = (device: CatalogProduct, accessory: CatalogProduct): string[] => [
  modelCheck(device, accessory),
  portCheck(device, accessory),
  protocolCheck(device, accessory),
  'هذه مقارنة للمواصفات المعلنة وليست اعتمادًا كهربائيًا أو ضمان توافق. راجع مصدر المصنع وقدرة الشحن وإصدار الجهاز قبل الشراء.',
];

function modelCheck({ brand, model }: CatalogProduct, accessory: CatalogProduct): string {
  const supported = listIn(accessory.specs.compatibleModels);
  if (!supported.length) return 'دعم الموديل: بيانات غير كافية';
  return supported.includes(`${brand}/${model}`.toLowerCase())
    ? 'دعم الموديل: مدرج في قائمة الملحق'
    : 'دعم الموديل: غير مدرج في قائمة الملحق';
}

function portCheck(device: CatalogProduct, accessory: CatalogProduct): string {
  const portOf = ({ specs }: CatalogProduct) => (specs.connector ?? '').trim().toLowerCase();
  const devicePort = portOf(device);
  const accessoryPort = portOf(accessory);
  if (!devicePort || !accessoryPort) return 'منفذ التوصيل: بيانات غير كافية';
  return devicePort === accessoryPort
    ? 'منفذ التوصيل: الأسماء المدخلة متطابقة'
    : 'منفذ التوصيل: الأسماء المدخلة مختلفة';
}

function protocolCheck(device: CatalogProduct, accessory: CatalogProduct): string {
  const deviceProtocols = listIn(device.specs.protocols);
  const accessoryProtocols = listIn(accessory.specs.protocols);
  if (!deviceProtocols.length || !accessoryProtocols.length) {
    return 'بروتوكول التوصيل: بيانات غير كافية';
  }
  return deviceProtocols.some((protocol) => accessoryProtocols.includes(protocol))
    ? 'بروتوكول التوصيل: يوجد بروتوكول مشترك مدخل'
    : 'بروتوكول التوصيل: لا يوجد بروتوكول مشترك مدخل';
}

/** Compares the connectors that a graphics card needs, as "pcie8:2, eps8:1", with those of a power supply. */
export function powerPortCheck(required?: string, available?: string): string {
  if (!required || !available) return 'أنواع موصلات الطاقة: بيانات غير كافية';
  const neededPorts = portsIn(required);
  const availablePorts = portsIn(available);
  if (!neededPorts || !availablePorts) return 'أنواع موصلات الطاقة: بيانات غير صالحة';
  return [...neededPorts].every(([type, count]) => (availablePorts.get(type) ?? 0) >= count)
    ? 'أنواع موصلات الطاقة: الأنواع والأعداد المطلوبة مدرجة'
    : 'أنواع موصلات الطاقة: موصل مطلوب غير موجود أو عدد غير كافٍ';
}

/** Says whether a motherboard's list of supported processors has this one for the board's BIOS version. */
export function biosCheck(processor?: CatalogProduct, board?: CatalogProduct): string {
  const version = board?.specs.biosVersion;
  const supported = listIn(board?.specs.biosCpuSupport);
  if (!processor || !version || !supported.length) return 'دعم BIOS للمعالج: بيانات غير كافية';
  return supported.includes(`${processor.model}@${version}`.toLowerCase())
    ? 'دعم BIOS للمعالج: الموديل مدرج للإصدار المحدد في بيانات الدعم'
    : 'دعم BIOS للمعالج: يلزم الرجوع لقائمة دعم المصنع لهذا الإصدار';
}

export const listIn = (text = ''): string[] =>
  text
    .toLowerCase()
    .split(',')
    .map((piece) => piece.trim())
    .filter(Boolean);

/** Reads the number of connectors of each type; null if the text can't be read. */
function portsIn(text: string): Map<string, number> | null {
  const pieces = text.split(',').map((piece) => {
    const [type = '', count = ''] = piece.trim().toLowerCase().split(':');
    return [type.trim(), count.trim() ? Number(count) : NaN] as const;
  });
  const ports = new Map(pieces);
  const isCount = (count: number) => Number.isSafeInteger(count) && count >= 1;
  return ports.size === pieces.length && pieces.every(([, count]) => isCount(count)) ? ports : null;
}
