/** Car parts, which can be found by car or by part number. `listingText.ts` explains the format. */
export const PARTS = `
تيل فرامل أمامي أصلي هيونداي إلنترا AD
spare-parts | 1450 | شبرا | karim | 13d | wheel grey | delivery:shipping
brand=هيونداي; partNumber=58101-F2A00; compatibleVehicles=إلنترا 2016 - 2020، سيراتو
جديد في علبته بضمان المحل شهر. التركيب عندنا لمن يريد.

تيل فرامل ماركة كورية للإلنترا والسيراتو
spare-parts | 780 | المرج | hossam | 15d | wheel silver | delivery:shipping negotiable
brand=هيونداي; partNumber=SP1849; compatibleVehicles=إلنترا 2016 - 2020
بديل عالي الجودة، نفس مقاس الأصلي 58101F2A00 تمامًا.

فلتر زيت تويوتا أصلي كورولا وياريس
spare-parts | 260 | حلوان | karim | 16d | wheel grey | delivery:shipping
brand=تويوتا; partNumber=90915-YZZE1; compatibleVehicles=كورولا، ياريس
خصم للكميات، والشحن لكل المحافظات.

مساعدين خلفيين إلنترا استيراد بحالة جيدة
spare-parts | 3200 | شبرا الخيمة | hossam | 17d | wheel silver | negotiable
brand=هيونداي; compatibleVehicles=إلنترا AD
من عربية مستوردة، متجربين ومن غير تسريب.

شاشة أندرويد 10 بوصة بفريم ياريس
car-audio | 4100 | فيصل | karim | 18d | dashboard grey | delivery:shipping
brand=تويوتا; compatibleVehicles=ياريس 2012 - 2018
كارت شاشة سريع وكاميرا خلفية هدية، والتركيب بموعد.
`;
