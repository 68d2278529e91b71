/** Listings that were sold or filled. The search leaves them out, but prices are compared with them. */
export const PAST = `
شقة 140 متر بمدينة نصر قرب الحديقة الدولية
apartments-sale | 4150000 | مدينة نصر | estate | 24d | building beige, livingroom beige | sold
saleType=ريسيل; area=140; rooms=3; baths=2; floor=الثالث; finishing=سوبر لوكس; buildingAge=11; listingPurpose=بيع
اتباعت خلال أسبوعين.

شقة 150 متر على شارع مكرم عبيد
apartments-sale | 4700000 | مدينة نصر | estate | 31d | livingroom green, building sand | sold
saleType=ريسيل; area=150; rooms=3; baths=2; floor=الخامس; finishing=سوبر لوكس; buildingAge=8; listingPurpose=بيع
بحري وقريبة من المترو.

شقة 125 متر بالحي الثامن
apartments-sale | 3450000 | مدينة نصر | karim | 38d | building grey | sold
saleType=من البائع مباشرة; area=125; rooms=3; baths=1; floor=الثاني; finishing=لوكس; buildingAge=16; listingPurpose=بيع
من المالك مباشرة.

شقة 165 متر بالحي السابع ناصية
apartments-sale | 5250000 | مدينة نصر | estate | 47d | building white, bedroom beige | sold
saleType=ريسيل; area=165; rooms=3; baths=2; floor=السادس; finishing=سوبر لوكس; buildingAge=5; listingPurpose=بيع
ناصية وواجهة عريضة.

شقة 130 متر بعباس العقاد
apartments-sale | 4050000 | مدينة نصر | ramy | 55d | livingroom blue | sold
saleType=من البائع مباشرة; area=130; rooms=3; baths=2; floor=الرابع; finishing=سوبر لوكس; buildingAge=12; listingPurpose=بيع
قريبة من كل الخدمات.

هيونداي إلنترا AD 2018 فبريكا
cars-sale | 845000 | مدينة نصر | autohouse | 21d | sedan grey | sold
brand=هيونداي; model=إلنترا; year=2018; km=97000; transmission=أوتوماتيك; fuel=بنزين; color=رمادي; owners=1; registration=ساري
حالة ممتازة.

هيونداي إلنترا 2019 أعلى فئة
cars-sale | 930000 | الدقي | autohouse | 26d | sedan white | sold
brand=هيونداي; model=إلنترا; year=2019; km=71000; transmission=أوتوماتيك; fuel=بنزين; color=أبيض; owners=1; registration=ساري
صيانات توكيل.

هيونداي إلنترا 2019 بحالة جيدة
cars-sale | 875000 | المنصورة | noha | 33d | sedan blue | sold
brand=هيونداي; model=إلنترا; year=2019; km=118000; transmission=أوتوماتيك; fuel=بنزين; color=أزرق; owners=2; registration=ساري
رش خفيف في الباب الخلفي.

هيونداي إلنترا 2020 ماشية 60 ألف
cars-sale | 985000 | مصر الجديدة | ramy | 40d | sedan silver | sold
brand=هيونداي; model=إلنترا; year=2020; km=60000; transmission=أوتوماتيك; fuel=بنزين; color=فضي; owners=1; registration=ساري
أول مالك.

تويوتا كورولا 2020 فبريكا
cars-sale | 1265000 | المعادي | seller | 29d | sedan silver, dashboard grey | sold
brand=تويوتا; model=كورولا; year=2020; km=83000; transmission=أوتوماتيك; fuel=بنزين; color=فضي; owners=1; registration=ساري
عربيتي من الزيرو، وكل الصيانات في التوكيل.

تويوتا كورولا 2021 رخصة سنتين
cars-sale | 1345000 | التجمع الخامس | autohouse | 35d | sedan white | sold
brand=تويوتا; model=كورولا; year=2021; km=69000; transmission=أوتوماتيك; fuel=بنزين; color=أبيض; owners=1; registration=ساري
فبريكا بالكامل.

تويوتا كورولا 2022 كسر زيرو
cars-sale | 1480000 | الشيخ زايد | tarek | 44d | sedan grey | sold
brand=تويوتا; model=كورولا; year=2022; km=31000; transmission=أوتوماتيك; fuel=بنزين; color=رمادي; owners=1; registration=ساري
لسه في الضمان.

طقم كاوتش 195/65 مقاس 15 استعمال خفيف
tyres-wheels | 6200 | المعادي | seller | 27d | wheel silver | sold delivery:pickup
brand=تويوتا; compatibleVehicles=كورولا، ياريس; dimensions=195/65 R15
أربع فرد استعمال ستة شهور.

مطلوب سائق خاص لأسرة بالمعادي
drivers | 9500 | المعادي | seller | 30d | sedan grey | sold
jobType=دوام كامل; experience=3 سنوات; licenseType=خاصة; vehicleProvided=سيارة الأسرة; workMode=حضوري
من 7 صباحًا لـ 4 عصرًا، الجمعة إجازة.

آيفون 13 أسود 128 جيجا بطارية 89٪
phones | 23500 | المعادي | phones | 12d | phone black | sold
brand=آبل; storage=128GB; battery=89; condition=مستعمل; serviced=لم تتم صيانة سابقة; ramGb=4
بالعلبة وكابل أصلي.

آيفون 13 أبيض 128 بالعلبة
phones | 25900 | الدقي | phones | 19d | phone white, phonebox white | sold
brand=آبل; storage=128GB; battery=92; condition=كسر زيرو; serviced=لم تتم صيانة سابقة; ramGb=4
استعمال خفيف جدًا.

آيفون 13 أخضر 256 جيجا
phones | 27800 | سموحة | phones | 27d | phone green | sold
brand=آبل; storage=256GB; battery=90; condition=مستعمل; serviced=لم تتم صيانة سابقة; ramGb=4
من غير خدش، معاه جراب.
`;
