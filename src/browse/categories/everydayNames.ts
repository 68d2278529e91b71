/** Extra search words for each category, by slug: everyday names that its own texts lack. */
export const EVERYDAY_NAMES: Readonly<Record<string, string>> = {
  cars: 'عربية موتر دباب توكتوك ميكروباص أتوبيس باص كاوتش جنط car tyre',
  'real-estate':
    'شقة بيت منزل عمارة أرض محل دكان مكتب مخزن مزرعة غرفة أوضة flat apartment house office',
  mobiles:
    'آيفون آي فون سامسونج شاومي هاتف تليفون جوال محمول آيباد شاحن جراب iphone samsung phone mobile charger',
  electronics:
    'شاشة تليفزيون تلاجة براد مكيف فرن مكنسة خلاط ميكروويف مروحة مكواة بلايستيشن بلاي ستيشن tv fridge refrigerator washing machine washer oven air conditioner laptop playstation',
  furniture:
    'كنبة ركنة سرير دولاب ترابيزة طاولة كرسي مكتب مرتبة سجادة ستارة نجفة مراية مطبخ باب شباك عفش sofa couch table chair wardrobe carpet',
  fashion:
    'فستان قميص بنطلون جاكيت عباية هدوم جزمة كوتشي حذاء شنطة ساعة خاتم ذهب عطر برفان dress ring watch',
  animals: 'قطة كلب عصفور ببغاء حصان خروف غنم معزة بقرة جمل فراخ سمك cat dog',
  services: 'سباك نجار نقاش كهربائي plumber carpenter',
  jobs: 'وظيفة شغل مهندس محاسب مدرس سواق ممرض',
  'baby-kids': 'عربية بيبي سرير كرسي لعبة لعب',
  sports: 'دراجة عجلة بسكلتة سيكل كرة كورة جيم مشاية خيمة bike ball gym tent',
  'books-hobbies': 'كتاب رواية guitar',
  'business-industry': 'مكنة',
  agriculture: 'شجرة زرع',
  grocery: 'أكل عسل تمر جبنة',
  wellness: 'كرسي متحرك عكاز',
  'travel-events': 'تذكرة حفلة',
  education: 'كورس درس',
};
