import type { CatalogProduct } from '@/core/wire/studio/catalogue';

// What owners declared, compared word for word: a missing spec says nothing, and never "yes".

/** Model, port and protocol of an accessory beside those of a device, and what that is worth. */
export function accessoryChecks(device: CatalogProduct, accessory: CatalogProduct): string[] {
  const models = listIn(accessory.specs.compatibleModels);
  const [port, otherPort] = [device, accessory].map(({ specs }) =>
    (specs.connector ?? '').trim().toLowerCase(),
  );
  const protocols = listIn(device.specs.protocols);
  const others = listIn(accessory.specs.protocols);
  return [
    !models.length
      ? 'دعم الموديل: بيانات غير كافية'
      : models.includes(`${device.brand}/${device.model}`.toLowerCase())
        ? 'دعم الموديل: مدرج في قائمة الملحق'
        : 'دعم الموديل: غير مدرج في قائمة الملحق',
    !port || !otherPort
      ? 'منفذ التوصيل: بيانات غير كافية'
      : port === otherPort
        ? 'منفذ التوصيل: الأسماء المدخلة متطابقة'
        : 'منفذ التوصيل: الأسماء المدخلة مختلفة',
    !protocols.length || !others.length
      ? 'بروتوكول التوصيل: بيانات غير كافية'
      : protocols.some((protocol) => others.includes(protocol))
        ? 'بروتوكول التوصيل: يوجد بروتوكول مشترك مدخل'
        : 'بروتوكول التوصيل: لا يوجد بروتوكول مشترك مدخل',
    'هذه مقارنة للمواصفات المعلنة وليست اعتمادًا كهربائيًا أو ضمان توافق. راجع مصدر المصنع وقدرة الشحن وإصدار الجهاز قبل الشراء.',
  ];
}

/** "pcie8:2, eps8:1" that a graphics card needs, beside what a power supply has. */
export function powerPortCheck(required?: string, available?: string): string {
  if (!required || !available) return 'أنواع موصلات الطاقة: بيانات غير كافية';
  const [needed, there] = [portsIn(required), portsIn(available)];
  if (!needed || !there) return 'أنواع موصلات الطاقة: بيانات غير صالحة';
  return [...needed].every(([type, count]) => (there.get(type) ?? 0) >= count)
    ? 'أنواع موصلات الطاقة: الأنواع والأعداد المطلوبة مدرجة'
    : 'أنواع موصلات الطاقة: موصل مطلوب غير موجود أو عدد غير كافٍ';
}

/** Whether a motherboard runs a processor with the BIOS that is on it. */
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

/** Each type with its count; null for what says no such thing. */
function portsIn(text: string): Map<string, number> | null {
  const pieces = text.split(',').map((piece) => {
    const [type = '', count = ''] = piece.trim().toLowerCase().split(':');
    return [type.trim(), count.trim() ? Number(count) : NaN] as const;
  });
  const ports = new Map(pieces);
  const isCount = (count: number) => Number.isSafeInteger(count) && count >= 1;
  return ports.size === pieces.length && pieces.every(([, count]) => isCount(count)) ? ports : null;
}
