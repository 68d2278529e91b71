/** The grades of a device's condition, from the best to the worst. */
export const DEVICE_GRADES = ['ممتاز', 'جيد جدًا', 'جيد', 'يحتاج إصلاحًا'] as const;

export const DEVICE_CATEGORIES: readonly string[] = ['mobiles', 'electronics', 'computers'];
