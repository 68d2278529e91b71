/*
 * Renames the keys of a spec record for display and leaves the values and their order of entry
 * alone. A key missing from the table is taken as the seller's own wording and kept.
 */
import { hasKey } from '@/lib/collections';

/** The specs of a model, with technical keys replaced by their Arabic names. */
export const shownSpecs = (specs: Readonly<Record<string, string>>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(specs).map(([key, value]) => [
      hasKey(SPEC_NAMES, key) ? SPEC_NAMES[key] : key,
      value,
    ]),
  );

/**
 * To translate another key, add it here. Names should stay distinct: if two keys of one record end
 * up with the same name, `Object.fromEntries` keeps just the later value. Standing below
 * `shownSpecs` is fine, because the table is read when that function is called, not when it is
 * defined.
 */
const SPEC_NAMES = {
  connector: 'منفذ التوصيل',
  protocols: 'معايير التوصيل',
  socket: 'المقبس',
  memoryType: 'الذاكرة المدعومة',
  formFactor: 'القالب',
  interface: 'واجهة القرص',
  storageInterfaces: 'واجهات الأقراص',
  memorySlots: 'شقوق الذاكرة',
  maxMemoryGb: 'أقصى ذاكرة (جيجابايت)',
  capacityGb: 'السعة (جيجابايت)',
  watts: 'القدرة (واط)',
  recommendedPsuW: 'مزود الطاقة المناسب (واط)',
  lengthMm: 'الطول (مم)',
  heightMm: 'الارتفاع (مم)',
  maxGpuMm: 'أطول كارت شاشة (مم)',
  maxCoolerMm: 'أعلى مبرد (مم)',
  sourceUrl: 'مصدر المواصفات',
  sourceDate: 'تاريخ مراجعة المصدر',
  biosVersion: 'إصدار BIOS',
  biosCpuSupport: 'المعالجات المدعومة',
  requiredPowerPorts: 'موصلات الطاقة المطلوبة',
  availablePowerPorts: 'موصلات الطاقة المتاحة',
  compatibleModels: 'الموديلات المدعومة',
  motherboardFormats: 'مقاسات اللوحات المقبولة',
  psuFormats: 'مقاسات المزود المقبولة',
  supportedSockets: 'المقابس المدعومة',
  modules: 'عدد شرائح الذاكرة',
  powerConnectors: 'عدد موصلات طاقة البطاقة',
  gpuPowerConnectors: 'عدد موصلات البطاقة في المزود',
};
