/*
 * Describes the products of the demo catalogue and, inside each one, the offers that compete to
 * sell it. `seedCatalogue` splits every entry into one product record and one record for each
 * offer, filling the gaps with defaults. Ids are not written here: they come from the model name
 * and from the offer's position, and the past orders name offers by those ids. Renaming a model or
 * reordering its offers therefore changes what earlier orders bought. Money is written in whole
 * units and multiplied by 100 on the way in.
 */
import type { CatalogOffer } from '@/core/wire/studio/catalogue';

import type { PersonKey } from '../people';

/**
 * `seedCatalogue` takes out `owner`, `offers` and `specs` and copies the remaining fields to the
 * product record as they stand. A field added to this type therefore ends up in the stored product
 * without further code, unless it is taken out there too.
 */
interface SeededProduct {
  /** The member who added the model; by default the seller of the first offer. */
  owner?: PersonKey;
  /**
   * The choice is broad: the television, the fridge and the washing machine all count as
   * `electronics`, while clothes, shoes and coffee go under `other`.
   */
  category: 'mobiles' | 'electronics' | 'furniture' | 'other';
  /**
   * Copied to the product and again to each of its offers, so it should describe what they have in
   * common. Colour, size or storage that differs between offers belongs in the offer's `variant`.
   */
  title: string;
  /**
   * The power bank repeats brands in its `compatibleModels` spec, as `brand/model` pairs separated
   * by commas. Those pairs use exactly the spelling of `brand` and `model` in the phones' own
   * entries, and nothing here keeps them in step, so change both places together.
   */
  brand: string;
  /**
   * Source of the product id: lower case, with each space turned into a hyphen, so `Corner 6`
   * becomes `corner-6` and its second offer `corner-6-2`. Two models that give the same id would
   * clash, as no duplicate check is made. The stock code also starts from it: spaces go, eight
   * characters stay and they become capitals, so `Espresso 50` gives `ESPRESSO-1` for the first
   * offer. Models that differ only after the eighth character share that prefix.
   */
  model: string;
  /**
   * Text rather than a number, because a code may start with zero: `036000291452` would lose its
   * first digit as a number. Products without a known code leave it out.
   */
  gtin?: string;
  /**
   * When left out, the key is absent from the stored product, since `seedCatalogue` sets no
   * default for it. The first product shows a value of 2.
   */
  catalogVersion?: number;
  /**
   * Values are text even when they hold a number, such as `maxMemoryGb: '192'`. Keys in Arabic
   * hold free text, while keys such as `socket` hold values in a fixed form: lists are separated
   * by a comma and a space, and a port is followed by a colon and its count. The graphics card's
   * `pcie8:2` thus agrees with its `powerConnectors` of 2. When left out, the product gets an
   * empty object.
   */
  specs?: Record<string, string>;
  /**
   * The order matters twice. The position gives each offer the end of its id, from 1, and the
   * first offer's seller becomes the product's owner when `owner` is missing, so a list without
   * offers would then make seeding throw. One seller may appear more than once, as with the two
   * sofa colours. The dress and the jacket build their offers from a list of sizes and take the
   * stock by position, so both lists need the same length.
   */
  offers: SeededOffer[];
}

/**
 * Fields written here are spread last in `seedCatalogue` and replace its defaults: new condition,
 * stock of 1, low stock at 2, delivery in 3 days, a standard warranty and no tiers. A written zero
 * counts too, so the television offer with `stock: 0` stays sold out instead of getting 1.
 * `price`, `cost` and `shipping` are omitted because they need conversion; the cost can't be given
 * at all and is worked out from the price. Tiers are listed from the smallest quantity up.
 */
interface SeededOffer extends Partial<Omit<CatalogOffer, 'price' | 'cost' | 'shipping'>> {
  /**
   * Decides much of the offer: the seller's market sets the country and the currency, and a
   * company owned by this person lends its id and name. Owning is what counts, so someone who is
   * only on a company's staff sells under their own name. Prices for one model can thus be far
   * apart in number, such as 36_500 and 2_690, as they are in different currencies.
   */
  by: PersonKey;
  /** Sold by the member, not by their company. */
  personal?: boolean;
  /** Pounds, riyals or dirhams. */
  price: number;
  /**
   * In the same whole units as `price`, so 150 is stored as 15,000. Without it, sellers in the
   * Egyptian market charge 60 and the others 15. A written 0 is kept, because the default replaces
   * only a missing value.
   */
  shipping?: number;
  /** A drawing and its colour. */
  picture: string;
}

/**
 * Spread into the specs of the power bank and the computer parts, ahead of their own keys, so a
 * part can replace either value by naming it again. The parts are chosen to match: processor and
 * board share the socket `AM5` and memory `DDR5`, the 267 mm card is under the case's 360 mm
 * limit, and the supply's 750 watts cover the recommended 650. Changing one of these values can
 * break the match.
 */
const SOURCE = { sourceUrl: 'https://specs.example/parts', sourceDate: '2026-02-10' };
/**
 * Shared by offers with the same agent's terms. Offers with other terms, such as the fridge, write
 * their own text, and offers that leave out `warranty` get the standard one from `seedCatalogue`.
 */
const AGENT_WARRANTY = 'ضمان الوكيل سنتان';

/** The models in the catalogue, each with all its offers. */
export const GOODS: SeededProduct[] = [
  {
    category: 'electronics',
    gtin: '4006381333931',
    title: 'سماعة لاسلكية بعزل الضوضاء',
    brand: 'سوني',
    model: 'WH-1000XM5',
    catalogVersion: 2,
    specs: {
      البطارية: '30 ساعة',
      الوزن: '250 جرام',
      connector: 'USB-C',
      protocols: 'Bluetooth 5.2',
    },
    offers: [
      {
        by: 'seller',
        variant: 'أسود',
        price: 14_900,
        stock: 18,
        picture: 'headset black',
        warranty: AGENT_WARRANTY,
        tiers: [
          { quantity: 3, percent: 5 },
          { quantity: 6, percent: 9 },
        ],
      },
      { by: 'phones', variant: 'أسود', price: 15_250, stock: 6, picture: 'headset black' },
      {
        by: 'dina',
        variant: 'فضي',
        price: 9_800,
        stock: 1,
        condition: 'used',
        picture: 'headset silver',
        defects: 'خدش خفيف على الذراع الأيمن، والوسائد جديدة.',
        warranty: '',
      },
    ],
  },
  {
    category: 'mobiles',
    gtin: '036000291452',
    title: 'آيفون 13 بسعة 128',
    brand: 'آبل',
    model: 'iPhone 13',
    specs: { الشاشة: '6.1 بوصة', الذاكرة: '4 جيجا', connector: 'Lightning', protocols: 'Qi' },
    offers: [
      {
        by: 'seller',
        variant: '128 جيجا · أزرق',
        price: 24_500,
        stock: 5,
        condition: 'refurbished',
        picture: 'phone blue',
        defects: 'بطارية جديدة، وآثار استخدام لا تُرى من مسافة ذراع.',
        warranty: 'ضمان 6 أشهر على الجهاز والبطارية',
      },
      { by: 'phones', variant: '128 جيجا · أسود', price: 27_900, stock: 9, picture: 'phone black' },
      {
        by: 'karim',
        variant: '128 جيجا · وردي',
        price: 19_700,
        stock: 1,
        condition: 'used',
        picture: 'phone pink',
        defects: 'البطارية 86%، والشاشة سليمة.',
        warranty: '',
      },
    ],
  },
  {
    category: 'mobiles',
    title: 'جالاكسي S24 بذاكرة 256',
    brand: 'سامسونج',
    model: 'SM-S921B',
    gtin: '8806095300054',
    specs: { الشاشة: '6.2 بوصة، 120 هرتز', connector: 'USB-C', protocols: 'USB PD, Qi' },
    offers: [
      {
        by: 'phones',
        variant: '256 جيجا · رمادي',
        price: 36_500,
        stock: 14,
        picture: 'phone grey',
        warranty: AGENT_WARRANTY,
      },
      {
        by: 'seller',
        variant: '256 جيجا · بنفسجي',
        price: 36_900,
        stock: 2,
        picture: 'phone purple',
      },
      {
        by: 'fahd',
        variant: '256 جيجا · رمادي',
        price: 2_690,
        stock: 7,
        picture: 'phone grey',
        warranty: AGENT_WARRANTY,
      },
    ],
  },
  {
    category: 'mobiles',
    title: 'ريدمي نوت 13 بذاكرة 8 جيجا',
    brand: 'شاومي',
    model: 'Redmi Note 13',
    specs: { الشاشة: '6.67 بوصة', الكاميرا: '108 ميجابكسل', connector: 'USB-C' },
    offers: [
      {
        by: 'phones',
        variant: '256 جيجا · أخضر',
        price: 9_450,
        stock: 40,
        picture: 'phone green',
        tiers: [{ quantity: 5, percent: 4 }],
      },
      { by: 'khalid', variant: '256 جيجا · أسود', price: 699, stock: 11, picture: 'phone black' },
    ],
  },
  {
    category: 'electronics',
    title: 'باور بانك 20 ألف مللي أمبير بشحن 30 واط',
    brand: 'أنكر',
    model: 'A1647',
    specs: {
      ...SOURCE,
      compatibleModels: 'آبل/iPhone 13, سامسونج/SM-S921B, شاومي/Redmi Note 13',
      connector: 'USB-C',
      protocols: 'USB PD, PPS',
    },
    offers: [
      { by: 'phones', variant: 'أسود', price: 1_890, stock: 60, picture: 'powerbank black' },
      {
        by: 'seller',
        variant: 'أبيض',
        price: 1_790,
        stock: 3,
        lowStock: 5,
        picture: 'powerbank white',
      },
    ],
  },
  {
    category: 'electronics',
    title: 'سماعات أذن لاسلكية',
    brand: 'سامسونج',
    model: 'SM-R510',
    specs: { البطارية: '8 ساعات، و29 مع العلبة', protocols: 'Bluetooth 5.3' },
    offers: [{ by: 'phones', variant: 'أبيض', price: 4_350, stock: 22, picture: 'earbuds white' }],
  },
  {
    category: 'electronics',
    title: 'ساعة ذكية بشاشة أموليد',
    brand: 'هواوي',
    model: 'Watch Fit 3',
    specs: { المقاومة: '50 مترًا', البطارية: '10 أيام' },
    offers: [
      { by: 'phones', variant: 'وردي', price: 4_990, stock: 8, picture: 'smartwatch pink' },
      { by: 'reem', variant: 'أسود', price: 399, stock: 4, picture: 'smartwatch black' },
    ],
  },
  {
    category: 'electronics',
    title: 'لابتوب 15 بوصة للدراسة والعمل',
    brand: 'لينوفو',
    model: 'IdeaPad Slim 3',
    specs: { المعالج: '8 أنوية', الذاكرة: '16 جيجا', التخزين: '512 جيجا', connector: 'USB-C' },
    offers: [
      {
        by: 'seller',
        variant: '16 جيجا · 512 جيجا',
        price: 23_750,
        stock: 7,
        picture: 'laptop grey',
        warranty: AGENT_WARRANTY,
        tiers: [
          { quantity: 5, percent: 3 },
          { quantity: 10, percent: 6 },
          { quantity: 25, percent: 8 },
        ],
      },
      {
        by: 'software',
        variant: '8 جيجا · 256 جيجا',
        price: 12_400,
        stock: 6,
        condition: 'used',
        picture: 'laptop silver',
        defects: 'أجهزة مكتب، بطارياتها بين 80 و90%.',
        warranty: 'شهر من تاريخ الاستلام',
      },
    ],
  },
  {
    category: 'electronics',
    title: 'جهاز ألعاب منزلي بسعة 1 تيرا',
    brand: 'سوني',
    model: 'CFI-2000',
    specs: { الدقة: '4K', المحتويات: 'ذراع واحد وكابل HDMI' },
    offers: [{ by: 'seller', variant: 'أبيض', price: 31_200, stock: 4, picture: 'console white' }],
  },
  {
    category: 'electronics',
    title: 'تلفزيون 55 بوصة بدقة 4K',
    brand: 'إل جي',
    model: '55UR78006LL',
    specs: { المداخل: '3 HDMI', النظام: 'webOS' },
    offers: [
      {
        by: 'appliances',
        variant: '55 بوصة',
        price: 22_300,
        stock: 9,
        shipping: 150,
        picture: 'tv black',
        warranty: AGENT_WARRANTY,
      },
      { by: 'seller', variant: '55 بوصة', price: 22_900, stock: 0, picture: 'tv black' },
    ],
  },
  {
    category: 'electronics',
    title: 'كاميرا بدون مرآة بعدسة 18-45',
    brand: 'كانون',
    model: 'EOS R50',
    specs: { الدقة: '24.2 ميجابكسل', الفيديو: '4K بمعدل 30 إطارًا' },
    offers: [
      {
        by: 'dina',
        variant: 'أسود مع العدسة',
        price: 27_500,
        stock: 1,
        condition: 'used',
        picture: 'camera black',
        defects: 'عداد الغالق 4,200 لقطة.',
        warranty: 'متبقٍ 5 أشهر من ضمان الوكيل',
      },
    ],
  },
  {
    category: 'electronics',
    title: 'معالج بستة أنوية لمقبس AM5',
    brand: 'إيه إم دي',
    model: 'Ryzen 5 7600',
    specs: { ...SOURCE, socket: 'AM5', memoryType: 'DDR5' },
    offers: [{ by: 'seller', variant: 'بالمبرد', price: 9_850, stock: 12, picture: 'processor' }],
  },
  {
    category: 'electronics',
    title: 'لوحة أم بمقاس ATX لمعالجات AM5',
    brand: 'إم إس آي',
    model: 'B650 Tomahawk',
    specs: {
      ...SOURCE,
      socket: 'AM5',
      memoryType: 'DDR5',
      formFactor: 'ATX',
      memorySlots: '4',
      maxMemoryGb: '192',
      storageInterfaces: 'NVMe, SATA',
      biosVersion: '7D75v1C',
      biosCpuSupport: 'Ryzen 5 7600@7D75v1C, Ryzen 7 9700X@7D75v1G',
    },
    offers: [{ by: 'seller', variant: 'ATX', price: 10_400, stock: 5, picture: 'board' }],
  },
  {
    category: 'electronics',
    title: 'كارت شاشة بذاكرة 12 جيجا',
    brand: 'إنفيديا',
    model: 'RTX 4070',
    specs: {
      ...SOURCE,
      lengthMm: '267',
      requiredPowerPorts: 'pcie8:2',
      powerConnectors: '2',
      recommendedPsuW: '650',
    },
    offers: [
      {
        by: 'seller',
        variant: '12 جيجا',
        price: 34_800,
        stock: 2,
        lowStock: 3,
        picture: 'graphics',
      },
    ],
  },
  {
    category: 'electronics',
    title: 'مزود طاقة 750 واط',
    brand: 'كورسير',
    model: 'RM750e',
    specs: {
      ...SOURCE,
      formFactor: 'ATX',
      watts: '750',
      availablePowerPorts: 'pcie8:3, eps8:2',
      gpuPowerConnectors: '3',
    },
    offers: [{ by: 'seller', variant: '750 واط', price: 5_600, stock: 32, picture: 'supply' }],
  },
  {
    category: 'electronics',
    title: 'صندوق كمبيوتر بواجهة شبكية',
    brand: 'كورسير',
    model: '4000D Airflow',
    specs: {
      ...SOURCE,
      motherboardFormats: 'ATX, mATX, ITX',
      psuFormats: 'ATX',
      maxGpuMm: '360',
      maxCoolerMm: '170',
    },
    offers: [{ by: 'seller', variant: 'أسود', price: 4_900, stock: 6, picture: 'desktop black' }],
  },
  {
    category: 'electronics',
    title: 'ثلاجة نوفروست 16 قدمًا',
    brand: 'شارب',
    model: 'SJ-48C',
    specs: { السعة: '385 لترًا', الأبعاد: '70 × 66 × 172 سم' },
    offers: [
      {
        by: 'appliances',
        variant: 'فضي',
        price: 26_900,
        stock: 7,
        shipping: 250,
        picture: 'fridge silver',
        warranty: 'ضمان الوكيل 10 سنوات على الموتور',
      },
    ],
  },
  {
    category: 'electronics',
    title: 'غسالة أوتوماتيك 8 كيلو',
    brand: 'توشيبا',
    model: 'TW-J80S2',
    specs: { السرعة: '1200 لفة', الأبعاد: '60 × 55 × 85 سم' },
    offers: [
      {
        by: 'appliances',
        variant: 'أبيض',
        price: 17_450,
        stock: 11,
        shipping: 200,
        picture: 'washer white',
        warranty: 'ضمان الوكيل 5 سنوات',
      },
    ],
  },
  {
    category: 'other',
    title: 'كبسولات إسبريسو، علبة 50',
    brand: 'لافازا',
    model: 'Espresso 50',
    specs: { التحميص: 'متوسط', الصلاحية: 'سنة من الإنتاج' },
    offers: [
      {
        by: 'appliances',
        variant: '50 كبسولة',
        price: 980,
        stock: 120,
        lowStock: 20,
        picture: 'coffee brown',
        warranty: '',
        tiers: [{ quantity: 4, percent: 6 }],
      },
    ],
  },
  {
    category: 'furniture',
    title: 'ركنة قماش بستة مقاعد',
    brand: 'أبو شعيشع',
    model: 'Corner 6',
    specs: { الخشب: 'زان أحمر', القماش: 'كتان قابل للغسل', الأبعاد: '290 × 220 × 85 سم' },
    offers: [
      {
        by: 'furniture',
        variant: 'بيج',
        price: 38_500,
        stock: 4,
        shipping: 600,
        deliveryDays: 9,
        picture: 'sofa beige',
        warranty: '3 سنوات على الهيكل',
      },
      {
        by: 'furniture',
        variant: 'أخضر زيتي',
        price: 39_900,
        stock: 2,
        shipping: 600,
        deliveryDays: 9,
        picture: 'sofa sage',
        warranty: '3 سنوات على الهيكل',
      },
    ],
  },
  {
    category: 'furniture',
    title: 'فوتيه مفرد بأرجل خشب',
    brand: 'أبو شعيشع',
    model: 'Armchair 1',
    specs: { الأبعاد: '80 × 78 × 92 سم' },
    offers: [
      {
        by: 'furniture',
        variant: 'كحلي',
        price: 7_200,
        stock: 9,
        shipping: 250,
        deliveryDays: 6,
        picture: 'armchair navy',
      },
    ],
  },
  {
    category: 'furniture',
    title: 'ترابيزة وسط بسطح رخام',
    brand: 'أبو شعيشع',
    model: 'Table M2',
    specs: { الأبعاد: '110 × 60 × 45 سم' },
    offers: [
      {
        by: 'furniture',
        variant: 'رخام أبيض',
        price: 6_300,
        stock: 6,
        shipping: 250,
        deliveryDays: 6,
        picture: 'coffeetable white',
      },
      {
        by: 'amr',
        variant: 'خشب زان',
        price: 2_400,
        stock: 1,
        condition: 'used',
        picture: 'coffeetable brown',
        defects: 'أثر كوب على السطح.',
        warranty: '',
      },
    ],
  },
  {
    category: 'furniture',
    title: 'دولاب جرار 220 سم بمرآة',
    brand: 'أبو شعيشع',
    model: 'Wardrobe 220',
    specs: { الأبعاد: '220 × 65 × 240 سم' },
    offers: [
      {
        by: 'furniture',
        variant: 'جوز',
        price: 29_800,
        stock: 3,
        shipping: 600,
        deliveryDays: 12,
        picture: 'wardrobe brown',
      },
    ],
  },
  {
    category: 'other',
    title: 'فستان صيفي قطن',
    brand: 'ياسمين',
    model: 'Dress Layla',
    specs: { الخامة: 'قطن مصري 100%' },
    offers: ['S', 'M', 'L'].map((size, index) => ({
      by: 'yasmin',
      variant: `${size} · وردي`,
      price: 1_150,
      stock: [4, 7, 2][index]!,
      shipping: 55,
      picture: 'dress pink',
      warranty: 'استبدال المقاس خلال 14 يومًا',
    })),
  },
  {
    category: 'other',
    title: 'جاكيت جينز للجنسين',
    brand: 'ياسمين',
    model: 'Jacket Denim',
    specs: { الخامة: 'دنيم 12 أونصة' },
    offers: ['M', 'XL'].map((size, index) => ({
      by: 'yasmin',
      variant: `${size} · أزرق`,
      price: 1_690,
      stock: [3, 5][index]!,
      shipping: 55,
      picture: 'jacket blue',
      warranty: 'استبدال المقاس خلال 14 يومًا',
    })),
  },
  {
    category: 'other',
    title: 'حذاء جري خفيف',
    brand: 'أديداس',
    model: 'Runfalcon 5',
    specs: { الوزن: '260 جرام' },
    offers: [
      {
        by: 'mostafa',
        variant: '43 · أبيض',
        price: 2_350,
        stock: 2,
        shipping: 60,
        picture: 'sneaker white',
        warranty: '',
      },
      {
        by: 'khalid',
        variant: '42 · أسود',
        price: 240,
        stock: 6,
        picture: 'sneaker black',
        warranty: '',
      },
    ],
  },
];
