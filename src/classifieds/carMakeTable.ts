/**
 * Each row: Arabic name, aliases, models. Aliases are joined by "|"; models by ";", each with its own names
 * joined by "|". The app shows a model's first name.
 */
export const CAR_MAKE_TABLE = [
  [
    'تويوتا',
    'toyota|تويوتا|تيوتا',
    'كورولا|corolla|كرولا;ياريس|yaris;كامري|camry;راف 4|rav4|rav 4|راف فور;فورتشنر|fortuner;لاند كروزر|land cruiser|لاندكروزر;هايلكس|hilux;سي إتش آر|c-hr|chr;بيلتا|belta;راش|rush;كورولا كروس|corolla cross',
  ],
  [
    'هيونداي',
    'hyundai|هيونداي|هونداي|هيونداى',
    'إلنترا|elantra|ايلنترا|النترا;أكسنت|accent|اكسنت;فيرنا|verna;توسان|tucson|توسون;كريتا|creta;سوناتا|sonata;i10|اي 10;i20|اي 20;i30|اي 30;بايون|bayon;أيونيك|ioniq',
  ],
  [
    'كيا',
    'kia|كيا',
    'سيراتو|cerato;ريو|rio;بيكانتو|picanto;سبورتاج|sportage;سورينتو|sorento;سيلتوس|seltos;سول|soul;بيجاس|pegas;K5|كي 5;سونيت|sonet;كارينز|carens',
  ],
  [
    'نيسان',
    'nissan|نيسان',
    'صني|sunny;سنترا|sentra;قشقاي|qashqai;جوك|juke;إكس تريل|x-trail|xtrail|اكس تريل;باترول|patrol;نافارا|navara',
  ],
  [
    'شيفروليه',
    'chevrolet|شيفروليه|شيفرولية|شفروليه',
    'أفيو|aveo|افيو;أوبترا|optra|اوبترا;لانوس|lanos;كروز|cruze;كابتيفا|captiva;تي 25|t25;N300|ان 300;سبارك|spark',
  ],
  [
    'رينو',
    'renault|رينو',
    'لوجان|logan|لوغان;سانديرو|sandero;ميجان|megane;داستر|duster;كادجار|kadjar;ستيب واي|stepway;كابتشر|captur;أوسترال|austral',
  ],
  ['بيجو', 'peugeot|بيجو', '301;208;2008;3008;5008;508;408'],
  ['فيات', 'fiat|فيات', 'تيبو|tipo;500|فيات 500;500X|500 اكس;دوبلو|doblo;بونتو|punto'],
  [
    'سكودا',
    'skoda|سكودا',
    'أوكتافيا|octavia|اوكتافيا;فابيا|fabia;كودياك|kodiaq;كاروك|karoq;سوبرب|superb;كاميك|kamiq;رابيد|rapid',
  ],
  [
    'فولكس فاجن',
    'volkswagen|vw|فولكس فاجن|فولكس|فولكسفاجن',
    'جولف|golf;باسات|passat;تيجوان|tiguan;بولو|polo;جيتا|jetta;تي روك|t-roc|troc',
  ],
  [
    'مرسيدس',
    'mercedes|mercedes-benz|benz|مرسيدس|مرسيدس بنز',
    'C 180|c180|سي 180;C 200|c200|سي 200;E 200|e200|اي 200;E 300|e300;A 200|a200;GLA|جي ال ايه;GLC|جي ال سي;GLE;S 450|s450',
  ],
  [
    'بي إم دبليو',
    'bmw|بي ام دبليو|بي إم دبليو|بى ام',
    '116i|116;118i|118;218i|218;318i|318;320i|320;520i|520;X1;X3;X5;X6',
  ],
  ['أودي', 'audi|اودي|أودي', 'A3;A4;A6;Q3;Q5;Q7'],
  [
    'ميتسوبيشي',
    'mitsubishi|ميتسوبيشي|متسوبيشي',
    'لانسر|lancer;أتراج|attrage|اتراج;ميراج|mirage;إكليبس كروس|eclipse cross|اكليبس;باجيرو|pajero;إكسباندر|xpander|اكسباندر;أوتلاندر|outlander|اوتلاندر',
  ],
  [
    'سوزوكي',
    'suzuki|سوزوكي',
    'سويفت|swift;ديزاير|dzire|ديزير;ألتو|alto|التو;سياز|ciaz;إرتيجا|ertiga|ارتيجا;فيتارا|vitara;جيمني|jimny;إس بريسو|s-presso|اس بريسو',
  ],
  [
    'شيري',
    'chery|شيري',
    'تيجو 3|tiggo 3;تيجو 4|tiggo 4;تيجو 7|tiggo 7;تيجو 8|tiggo 8;أريزو 5|arrizo 5|اريزو 5;أريزو 6|arrizo 6|اريزو 6',
  ],
  [
    'إم جي',
    'mg|ام جي|إم جي',
    'MG5|ام جي 5;MG6|ام جي 6;ZS|زد اس;HS|اتش اس;RX5|ار اكس 5;MG4|ام جي 4',
  ],
  [
    'جيلي',
    'geely|جيلي',
    'إمجراند|emgrand|امجراند;كولراي|coolray;جي إكس 3 برو|gx3 pro|gx3;أوكافانجو|okavango',
  ],
  ['بي واي دي', 'byd|بي واي دي', 'F3|اف 3;F0;سونج بلس|song plus'],
  [
    'هوندا',
    'honda|هوندا',
    'سيفيك|civic;أكورد|accord|اكورد;سيتي|city;CR-V|crv|سي ار في;HR-V|hrv|اتش ار في',
  ],
  [
    'مازدا',
    'mazda|مازدا',
    'مازدا 3|mazda3|mazda 3;مازدا 6|mazda6|mazda 6;CX-3|cx3;CX-5|cx5;CX-30|cx30',
  ],
  [
    'أوبل',
    'opel|اوبل|أوبل',
    'أسترا|astra|استرا;كورسا|corsa;جراند لاند|grandland;كروس لاند|crossland;موكا|mokka;إنسيجنيا|insignia',
  ],
  [
    'سيات',
    'seat|سيات',
    'إبيزا|ibiza|ابيزا;ليون|leon;أرونا|arona|ارونا;أتيكا|ateca|اتيكا;تاراكو|tarraco',
  ],
  [
    'جيب',
    'jeep|جيب',
    'جراند شيروكي|grand cherokee;شيروكي|cherokee;رانجلر|wrangler;كومباس|compass;رينيجيد|renegade',
  ],
  [
    'فورد',
    'ford|فورد',
    'فوكس|focus;فييستا|fiesta;كوجا|kuga;إكسبلورر|explorer|اكسبلورر;رينجر|ranger',
  ],
  ['لادا', 'lada|لادا', '2107|2107;جرانتا|granta;نيفا|niva;فيستا|vesta'],
  ['بروتون', 'proton|بروتون', 'ساجا|saga;جين 2|gen 2|gen2;برسونا|persona'],
  ['سوبارو', 'subaru|سوبارو', 'إمبريزا|impreza|امبريزا;XV;فورستر|forester'],
  ['هافال', 'haval|هافال', 'H6|اتش 6;جوليون|jolion;H2|اتش 2'],
  ['شانجان', 'changan|شانجان', 'CS35;CS55;CS75;ألسفين|alsvin|السفين'],
  ['جيتور', 'jetour|جيتور', 'X70;X70 بلس|x70 plus;داشينج|dashing'],
  ['بايك', 'baic|بايك', 'X3|بايك x3;X7|بايك x7;BJ40'],
  ['سبرانزا', 'speranza|سبرانزا', 'M11|ام 11;A516|ايه 516;A113'],
  ['جاك', 'jac|جاك', 'S3|اس 3;S4|اس 4;J7|جي 7'],
  ['سانج يونج', 'ssangyong|سانج يونج|سانغ يونغ', 'تيفولي|tivoli;كوراندو|korando;ريكستون|rexton'],
  [
    'سيتروين',
    'citroen|citroën|سيتروين|ستروين',
    'C3|سي 3;C4|سي 4;C5 إيركروس|c5 aircross;سي إليزيه|c-elysee|c elysee',
  ],
  ['لكزس', 'lexus|لكزس', 'ES;RX;LX;NX'],
  ['ميني', 'mini|ميني', 'كوبر|cooper;كانتريمان|countryman'],
  ['فولفو', 'volvo|فولفو', 'XC40;XC60;XC90;S60;S90'],
  [
    'لاند روفر',
    'land rover|لاند روفر|رنج روفر',
    'رينج روفر|range rover|رنج روفر;رينج روفر سبورت|range rover sport;إيفوك|evoque|ايفوك;ديسكفري|discovery;ديفندر|defender',
  ],
  ['بورشه', 'porsche|بورش|بورشه', 'كايين|cayenne;ماكان|macan;911;باناميرا|panamera'],
] as const;
