/** Sellers' own words as they are, technical keys by their names. */
export const shownSpecs = (specs: Readonly<Record<string, string>>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(specs).flatMap(([key, value]) => {
      const name = /^[a-zA-Z]+$/.test(key) ? SPEC_NAMES[key] : key;
      return name ? [[name, value]] : [];
    }),
  );

/** The technical keys of a model, in words. What stays out is for machines, or stands elsewhere. */
const SPEC_NAMES: Readonly<Record<string, string>> = {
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
