/** More flats in two districts, so that there are enough to compare prices per square metre. */
export const HOMES = `
شقة 150 متر بالحي العاشر بمدينة نصر
apartments-sale | 3890000 | مدينة نصر | karim | 9d | livingroom white, bedroom green | negotiable
saleType=من البائع مباشرة; area=150; rooms=3; baths=2; floor=الثاني; finishing=سوبر لوكس; buildingAge=12; listingPurpose=بيع
عمارة هادية وكل المرافق بعدادات. البيع لأن العيلة انتقلت للتجمع.

شقة 135 متر قرب سيتي ستارز
apartments-sale | 4590000 | مدينة نصر | estate | 12d | building sand, livingroom blue |
saleType=ريسيل; area=135; rooms=3; baths=2; floor=الثامن; finishing=سوبر لوكس; buildingAge=7; listingPurpose=بيع
إطلالة مفتوحة ومصعدان وأمن. المفتاح معنا والمعاينة في أي يوم.

شقة 160 متر على شارع مصطفى النحاس
apartments-sale | 5050000 | مدينة نصر | ramy | 17d | livingroom beige, kitchen white | negotiable
saleType=ريسيل; area=160; rooms=3; baths=2; floor=الخامس; finishing=سوبر لوكس; buildingAge=10; listingPurpose=بيع
تلات واجهات وتكييف مركزي في الريسبشن، ومكان في الجراج.

شقة مفروشة للإيجار بدجلة المعادي
apartments-rent | 26000 | المعادي | estate | 10d | livingroom sage, bedroom white |
area=130; rooms=3; baths=2; floor=الأول; finishing=سوبر لوكس; rentPeriod=شهري; furnished=مفروش; listingPurpose=إيجار
شارع هادي مليان شجر، وحديقة مشتركة وحارس مقيم.

شقة للإيجار بزهراء المعادي قرب كارفور
apartments-rent | 15500 | المعادي | dina | 14d | livingroom blue | negotiable
area=110; rooms=2; baths=1; floor=الرابع; finishing=سوبر لوكس; rentPeriod=شهري; furnished=نصف مفروش; listingPurpose=إيجار
مطبخ وتكييفات جديدة، والعقد سنة قابلة للتجديد.

شقة للإيجار بالمعادي الجديدة، شارع اللاسلكي
apartments-rent | 18000 | المعادي | mona | 20d | bedroom blue, kitchen white |
area=125; rooms=3; baths=1; floor=الثالث; finishing=سوبر لوكس; rentPeriod=شهري; furnished=غير مفروش; listingPurpose=إيجار
جنب المواصلات والمدارس، وغاز طبيعي وأسانسير.
`;
