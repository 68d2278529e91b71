/** The studio's names for order statuses, offer conditions and team roles. */
export const statusNames: Readonly<Record<string, string>> = {
  approval: 'بانتظار موافقة الشركة',
  held: 'تم حجز المخزون — دفع تجريبي',
  shipped: 'تم الشحن تجريبيًا',
  delivered: 'تم تأكيد الوصول',
  completed: 'مكتمل',
  disputed: 'نزاع مفتوح — التسوية متوقفة',
  cancelled: 'ملغي',
  refunded: 'مسترد',

  new: 'جديد',
  used: 'مستعمل',
  refurbished: 'مجدد',

  owner: 'مالك',
  manager: 'مدير',
  sales: 'مبيعات',
  inventory: 'مخزون',
  finance: 'مالية',
  buyer: 'مشتريات',
  branch: 'موظف مهام فرع',
  recruiter: 'توظيف',
};
