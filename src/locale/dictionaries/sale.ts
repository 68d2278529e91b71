import type { Phrases } from './phrases';

/** How a listing is sold: options, auctions, price drops, media, protection. */
export const SALE_PHRASES: Phrases = {
  'طرق التسليم': 'Delivery',
  'التسليم:': 'Delivery:',
  'خيارات البيع': 'Selling options',
  'سيظهر إعلانك في قسم «مجاني وهدايا» بسعر صفر.':
    'Your listing will appear under “Free & gifts” at no price.',
  'لا توجد خيارات بيع لهذا النوع من الإعلانات.':
    'There are no selling options for this kind of listing.',
  'مجاني / هدية': 'Free / gift',
  'أقبل البدل': 'Open to swaps',
  'بيع بالمزاد (السعر أعلاه سعر البداية)': 'Sell by auction (the price above is the opening price)',
  'خفض السعر تلقائيًا إن لم يُبع': 'Lower the price automatically until it sells',
  'المعاينة والاستلام': 'Viewing and pickup',
  'أقبل البدل (مركبة بمركبة)': 'Open to swaps (vehicle for vehicle)',
  'معاينة واستلام من البائع': 'View and pick up from the seller',
  'البائع يسلّم في موقعك': 'Seller delivers to you',
  'خيارات الإعلان': 'Listing options',
  المعاينة: 'Viewing',
  'أقبل البدل بعقار آخر': 'Open to swapping for another property',
  'متاح للمعاينة': 'Available for viewing',
  'أقبل البدل / المقايضة': 'Open to swaps / barter',
  'خيارات الخدمة': 'Service options',
  'الخدمات لا تحتاج خيارات بيع أو شحن؛ اكتب مناطق الخدمة في المواصفات.':
    'Services need no selling or shipping options; list your service areas in the specs.',
  'إعلانات الوظائف لا تحتاج خيارات بيع أو تسليم.':
    'Job listings need no selling or delivery options.',
  'الرحلات والأنشطة لا تحتاج خيارات بيع أو شحن.':
    'Trips and activities need no selling or shipping options.',
  'الدروس والدورات لا تحتاج خيارات بيع؛ حدّد طريقة التعلّم في المواصفات.':
    'Lessons and courses need no selling options; choose how they are taught in the specs.',
  'خيارات التأجير': 'Rental options',
  الاستلام: 'Pickup',
  'استلام السيارة من المؤجّر': 'Pick the car up from the owner',
  'توصيل السيارة للمستأجر': 'Car delivered to the renter',
  'خيارات الإيجار': 'Rental options',
  'خفض الإيجار تلقائيًا إن لم يُؤجَّر': 'Lower the rent automatically until it is let',
  'خفض السعر تلقائيًا إن لم يُبع أو يُؤجَّر': 'Lower the price automatically until it is sold or let',
  'المعاينة والتسليم': 'Viewing and delivery',
  'البائع يوصّل ويركّب': 'Seller delivers and installs',
  'خيارات الطلب': 'Order options',
  'استلام من الورشة': 'Pick up from the workshop',
  'توصيل وتركيب': 'Delivery and installation',
  'سيظهر إعلانك في «مجاني وهدايا» للتبني بلا مقابل.':
    'Your listing will appear under “Free & gifts”, for adoption at no cost.',
  'تبنٍّ مجاني': 'Free adoption',
  'استلام من المؤجّر': 'Pick up from the owner',
  'المؤجّر يوصّل': 'Owner delivers',
  'استلام من المطبعة': 'Pick up from the print shop',
  'توصيل الطلب': 'Order delivered',
  'خيارات التنازل': 'Transfer options',
  'خفض السعر تلقائيًا إن لم يتم التنازل':
    'Lower the price automatically until the business is transferred',
  'تسليم التذكرة': 'Ticket hand-over',
  'تسليم يدًا بيد': 'Handed over in person',
  'البائع يرسل التذكرة': 'Seller sends the ticket',
  'خفض السعر تلقائيًا إن لم تُبع': 'Lower the price automatically until they sell',
  'خيارات الحجز': 'Booking options',

  'توقف رفع الملف. حاول مجددًا.': 'The upload stopped. Try again.',
  'اختر صورة موجودة على الجهاز حتى 8 ميجا.': 'Choose a picture on this device of up to 8 MB.',
  'لم يعد هذا الرفع موجودًا.': 'This upload no longer exists.',
  'بيانات الرفع غير صالحة.': 'The upload details are not valid.',
  'وصل جزء في غير مكانه.': 'A piece of the file arrived out of place.',
  'وصل أكثر من حجم الملف.': 'More arrived than the file holds.',
  'لم يكتمل رفع الملف.': 'The file has not been uploaded completely.',

  'لا يوجد مزاد على هذا الإعلان.': 'This listing has no auction.',
  'لا يمكنك المزايدة على إعلانك.': "You can't bid on your own listing.",
  'لا يمكنك المزايدة على هذا الإعلان.': "You can't bid on this listing.",
  'انتهى المزاد.': 'The auction has ended.',
  'انتهى المزاد بفائز': 'The auction has a winner',
  'انتهى المزاد وفزت به بمبلغ {0}. نتفق هنا على المعاينة والتسليم.':
    'The auction has ended and you won it at {0}. Let’s agree here on viewing and hand-over.',
  'أقل مزايدة مقبولة الآن {0}.': 'The least bid accepted now is {0}.',
  'السقف التلقائي يجب ألا يقل عن مزايدتك.':
    'The automatic ceiling must not be lower than your bid.',
  'انخفض سعر إعلان حفظته': 'The price of a listing you saved has dropped',
  'الإعلان غير نشط.': 'The listing is not active.',
  'المزاد غير متاح لهذا الإعلان.': 'Auctions are not available for this listing.',
  'لهذا الإعلان مزاد قائم.': 'This listing already has a running auction.',
  'لا يوجد مزاد قائم.': 'There is no running auction.',
  'لا يُلغى مزاد عليه مزايدات.': "An auction with bids can't be cancelled.",
  'خفض السعر غير متاح لهذا الإعلان.': 'Price drops are not available for this listing.',

  'حماية الشاشة': 'Screen protection',
  'درع للضمان': 'Dera Warranty',
  'استبدال الشاشة مرة واحدة عند الكسر العرضي، بعد معاينة الجهاز.':
    'One screen replacement after accidental breakage, once the device has been inspected.',
  'ضمان ممتد': 'Extended warranty',
  'يغطي أعطال التشغيل والبطارية، ولا يغطي السرقة أو أثر السوائل.':
    'Covers faults and the battery; not theft or liquid damage.',
  'هذه الخطة غير متاحة لهذا الإعلان.': 'This plan is not available for this listing.',
  'لا يستقبل هذا المعلن مكالمات.': 'This advertiser takes no calls.',
  'لا يمكن الاتصال بهذا المعلن.': "You can't call this advertiser.",
  'الشراء المحمي غير متاح لهذا الإعلان.': 'Protected purchase is not available for this listing.',
};
