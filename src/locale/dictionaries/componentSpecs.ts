import type { Phrases } from './phrases';

/** Spec fields that decide whether computer parts and accessories are compatible. */
export const COMPONENT_PHRASES: Phrases = {
  'رابط مصدر المواصفات HTTPS': 'Link to the spec source (https)',
  'تاريخ مراجعة المصدر YYYY-MM-DD': 'Source checked (YYYY-MM-DD)',
  'إصدار BIOS الموجود على اللوحة': 'BIOS version on the motherboard',
  'دعم المعالج: الموديل@إصدار BIOS — افصل بفاصلة':
    'Supported processors (model@BIOS version, separated by commas)',
  'موصلات البطاقة المطلوبة: نوع:عدد — افصل بفاصلة':
    'Power connectors needed (type:count, separated by commas)',
  'موصلات المزود المتاحة: نوع:عدد — افصل بفاصلة':
    'Power supply connectors (type:count, separated by commas)',
  'موديلات الملحق المدعومة: الماركة/الموديل — افصل بفاصلة':
    'Models the accessory supports (brand/model, separated by commas)',
  'نوع منفذ التوصيل': 'Port type',
  'بروتوكولات التوصيل — افصل بفاصلة': 'Connection protocols (separated by commas)',
  'مقبس المعالج': 'Processor socket',
  'نوع الذاكرة': 'Memory type',
  'مقاس اللوحة أو المزود': 'Motherboard or power supply size',
  'مقاسات اللوحات المقبولة — افصل بفاصلة': 'Supported motherboard sizes (separated by commas)',
  'مقاسات المزود المقبولة — افصل بفاصلة': 'Supported power supply sizes (separated by commas)',
  'مقابس المبرد المقبولة — افصل بفاصلة': 'Supported cooler sockets (separated by commas)',
  'واجهة التخزين': 'Storage interface',
  'واجهات التخزين المقبولة — افصل بفاصلة': 'Supported storage interfaces (separated by commas)',
  'ارتفاع المبرد بالمليمتر': 'Cooler height (mm)',
  'أقصى ارتفاع للمبرد': 'Maximum cooler height (mm)',
  'عدد شرائح الذاكرة': 'Number of memory modules',
  'عدد شقوق الذاكرة': 'Number of memory slots',
  'سعة الذاكرة بالجيجابايت': 'Memory size (GB)',
  'أقصى سعة ذاكرة': 'Maximum memory size (GB)',
  'عدد موصلات طاقة البطاقة': 'Number of power connectors',
  'عدد موصلات البطاقة في المزود': 'Graphics card connectors',
  'طول البطاقة بالمليمتر': 'Graphics card length (mm)',
  'أقصى طول بطاقة يستوعبه الصندوق': 'Maximum graphics card length (mm)',
  'قدرة المزود الموصى بها للبطاقة بالواط': 'Recommended power supply (W)',
  'قدرة مزود الطاقة بالواط': 'Power supply output (W)',
};
