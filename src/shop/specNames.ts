import { hasKey } from '@/lib/collections';

/** What people read of a model: sellers' own names as they are, technical keys in words. */
export const shownSpecs = (specs: Readonly<Record<string, string>>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(specs)
      .filter(([key]) => !UNSHOWN.has(key))
      .map(([key, value]) => [hasKey(SPEC_NAMES, key) ? SPEC_NAMES[key] : key, value]),
  );

/** For the check whether parts fit together, or shown elsewhere. */
const UNSHOWN: ReadonlySet<string> = new Set([
  'sourceUrl',
  'sourceDate',
  'biosVersion',
  'biosCpuSupport',
  'requiredPowerPorts',
  'availablePowerPorts',
  'compatibleModels',
  'motherboardFormats',
  'psuFormats',
  'supportedSockets',
  'modules',
  'powerConnectors',
  'gpuPowerConnectors',
]);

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
};
