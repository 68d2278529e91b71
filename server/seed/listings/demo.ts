/** The demo seller's listings, in all states: ending soon, expired, reserved, under review. */
export const DEMO = `
سماعة هيدسيت جيمنج بمايك قابل للفصل
audio | 1450 | المعادي | seller | 42d | headset black | negotiable delivery:pickup,shipping
brand=لوجيتك; condition=مستعمل
صوتها واضح والمايك بيعزل الدوشة. جاية بالعلبة ووصلة إضافية.

مكنسة كهربائية 2000 وات بكيس قماش
home-appliances | 1900 | المعادي | seller | 52d | vacuum red | delivery:pickup
condition=مستعمل
شغالة كويس ومعاها فرشتين.

كاميرا كانون 250D بعدسة 18-55
cameras | 21500 | المعادي | seller | 16d | camera black | reserved delivery:pickup
brand=كانون; condition=مستعمل
شاتر 9 آلاف، بشنطة وكارت ميموري وبطاريتين.

ساعة سويسرية أصلية بالضمان والعلبة
watches | 38000 | المعادي | seller | 3h | wristwatch gold | moderated
condition=كسر زيرو
هدية لم تُلبس، بالفاتورة وشهادة الضمان الدولي.

شاليه غرفتين على البحر في مرسى مطروح، الحجز بالليلة
chalets | 2800 | مرسى مطروح | seller | 12d | chalet blue, beach sand, bedroom blue |
area=85; rooms=2; baths=1; finishing=سوبر لوكس; furnished=مفروش; distanceBeach=150; listingPurpose=إيجار
تراس بيطل على البحر، وتكييف في الأوضتين ومطبخ كامل. شوف الأيام المتاحة في التقويم واطلب الحجز من هنا.
`;
