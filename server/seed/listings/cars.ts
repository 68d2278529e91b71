export const CARS = `
هيونداي إلنترا AD موديل 2019 فبريكا بالكامل
cars-sale | 785000 | المعادي | seller | 2h | sedan silver | negotiable featured
brand=هيونداي; model=إلنترا; year=2019; km=88000; transmission=أوتوماتيك; fuel=بنزين; color=فضي
العربية فبريكا بالكامل دواخل وبرة، استعمال شخصي وصيانات توكيل بالفواتير. رخصة سارية سنتين والمعاينة في المعادي.
`;
