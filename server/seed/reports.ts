/*
 * Seeds condition reports for devices and cars, free inspection slots and service requests.
 * Devices, slots and requests refer to studio offers by id, while cars are found through their
 * listing's title, so both offers and listings must be seeded first. Dates are counted in days or
 * hours from one `now`, and each request's history is rebuilt from its age and steps.
 */
import type { DeviceReport } from '@/core/wire/specialists/devices';
import type { VehicleReport } from '@/core/wire/specialists/vehicles';
import { DAY, HOUR } from '@/lib/durations';

import { iso } from '../http';
import type { State } from '../state';
import { toDaytime } from './daytime';
import { listingByTitle } from './listingByTitle';
import { idOfPerson, pictureOf, type PersonKey } from './people';

/** Seeds condition reports of devices and cars, and repairs in progress. */
export function seedReports(state: State): void {
  const { specialists } = state;
  const now = state.now();
  // Gives the date without the time; a negative count of days lies in the past.
  const dateAfter = (days: number) => iso(now + days * DAY).slice(0, 10);

  // Reports are keyed by the offer's id, so a second row for the same offer would replace the
  // first.
  for (const { offer, measuredDaysAgo, warrantyDays, picture, ...report } of DEVICES) {
    // Empty strings stand for details that a device lacks, and the row overrides them. Comparing
    // with undefined keeps 0 days meaningful as today. The photo's variant and the code use the
    // length of the id: `iphone-13-1` has 11 characters, so its photo is
    // `/media/phone-blue-11.jpg`.
    specialists.devices.set(offer, {
      repairs: '',
      defects: '',
      warrantyBy: '',
      batteryProof: '',
      privateSerial: '',
      ...report,
      offer,
      measuredAt: measuredDaysAgo === undefined ? '' : dateAfter(-measuredDaysAgo),
      warrantyUntil: warrantyDays === undefined ? '' : dateAfter(warrantyDays),
      verificationPhoto: picture ? pictureOf(picture, offer.length) : '',
      verificationCode: `K${offer.length}7P4X`,
    });
  }

  // Works like the device loop, but the key is the listing's id. Both dates are required, so no
  // empty case is needed.
  for (const { titleStart, inspectedDaysAgo, servicedDaysAgo, ...report } of CARS) {
    const { id: listing } = listingByTitle(state, titleStart);
    specialists.vehicles.set(listing, {
      defects: '',
      privateVin: '',
      ...report,
      listing,
      inspectedAt: dateAfter(-inspectedDaysAgo),
      lastService: dateAfter(-servicedDaysAgo),
    });
  }

  // One row gives an offer and any number of times; the two rows make five slots.
  for (const [offer, ...hours] of SLOTS) {
    for (const hoursAhead of hours) {
      const time = iso(toDaytime(now + hoursAhead * HOUR));
      specialists.slots.push({ id: state.nextId(), offer, at: time, duration: 45 });
    }
  }

  for (const { from, offer, daysAgo, steps = [], price = 0, ...request } of SERVICE_REQUESTS) {
    // The offer supplies the provider and the currency. An unknown id would throw here, as
    // undefined can't be destructured.
    const { seller, currency } = state.studio.offers.find(({ id }) => id === offer)!;
    // The request itself is always the first entry, and later steps follow at intervals of 7
    // hours. For a request 2 days old with two steps, the entries lie 48, 41 and 34 hours back.
    // `daysAgo` must therefore cover the steps, or the last ones would fall in the future.
    const history = ['requested', ...steps].map((status, index) => ({
      at: iso(now - daysAgo * DAY + index * 7 * HOUR),
      status,
    }));
    // The current status is the last one in the history, so the two can't disagree. The price is
    // multiplied by 100 for the quote: 650 pounds become 65,000, and a request without a price
    // gets 0.
    specialists.services.push({
      ...request,
      id: state.nextId(),
      offer,
      status: history.at(-1)!.status,
      quote: price * 100,
      currency,
      provider: seller,
      customer: idOfPerson(from),
      history,
    });
  }
}

/**
 * The required fields have no sensible default; the optional ones are filled in by `seedReports`,
 * except `status`, which stays absent if not given.
 */
type SeededDevice = Pick<DeviceReport, 'grade' | 'battery' | 'checks'> &
  Partial<Pick<DeviceReport, 'repairs' | 'defects' | 'warrantyBy' | 'privateSerial' | 'status'>> & {
    offer: string;
    /** When the battery was measured. */
    measuredDaysAgo?: number;
    /** Days until the warranty ends. */
    warrantyDays?: number;
    /**
     * A drawing and its colour, which `pictureOf` turns into an address.
     */
    picture?: string;
  };

/**
 * Rows that pass every check use this very object, so it ends up in the stored report. Replace a
 * report's checks instead of changing them in place, or this constant changes too.
 */
const PASSED_DEVICE_CHECKS = {
  screen: 'pass',
  camera: 'pass',
  audio: 'pass',
  charging: 'pass',
  network: 'pass',
  activation: 'pass',
};

/**
 * A check that doesn't apply is `unknown`, not `fail`: the headphones have no screen or camera.
 * They also have a null `battery` and no measuring date, so `measuredAt` becomes empty.
 */
const DEVICES: SeededDevice[] = [
  {
    offer: 'iphone-13-1',
    grade: 'جيد جدًا',
    battery: 100,
    measuredDaysAgo: 6,
    repairs: 'بطارية جديدة بقطعة أصلية',
    defects: 'خدوش خفيفة على الإطار لا تُرى من مسافة ذراع',
    checks: PASSED_DEVICE_CHECKS,
    warrantyBy: 'ضمان المحل على الجهاز والبطارية',
    warrantyDays: 170,
    privateSerial: '356789104512037',
    picture: 'phone blue',
  },
  {
    offer: 'iphone-13-3',
    grade: 'جيد',
    battery: 86,
    measuredDaysAgo: 12,
    defects: 'نقطة صغيرة في حرف الشاشة',
    checks: { ...PASSED_DEVICE_CHECKS, audio: 'fail', network: 'unknown' },
    picture: 'phone pink',
    status: 'preview_checked',
  },
  {
    offer: 'wh-1000xm5-3',
    grade: 'جيد جدًا',
    battery: null,
    repairs: 'وسائد جديدة',
    defects: 'خدش على الذراع الأيمن',
    checks: { ...PASSED_DEVICE_CHECKS, screen: 'unknown', camera: 'unknown', network: 'unknown' },
  },
];

/** Free appointments to inspect a device, in hours from now. */
const SLOTS: [offer: string, ...hours: number[]][] = [
  ['iphone-13-1', 21, 45, 70],
  ['ideapad-slim-3-1', 26, 50],
];

/**
 * The rows show requests at different stages, from one just made to one completed.
 */
const SERVICE_REQUESTS: {
  from: PersonKey;
  offer: string;
  type: string;
  description: string;
  daysAgo: number;
  /**
   * Statuses after `requested`, oldest first; the last one becomes the current status.
   */
  steps?: string[];
  /** Pounds. */
  price?: number;
}[] = [
  {
    from: 'hossam',
    offer: 'iphone-13-1',
    type: 'tradein',
    description: 'عندي آيفون 11 بسعة 64، بطاريته 81% والشاشة سليمة. أريد استبداله بهذا الجهاز.',
    daysAgo: 0.3,
  },
  {
    from: 'buyer',
    offer: 'ideapad-slim-3-1',
    type: 'repair',
    description: 'المروحة صوتها عالٍ بعد نصف ساعة من التشغيل، والجهاز يسخن من الجهة اليسرى.',
    daysAgo: 2,
    steps: ['quoted', 'accepted'],
    price: 650,
  },
  {
    from: 'buyer',
    offer: 'iphone-13-1',
    type: 'tradein',
    description: 'استبدال آيفون 12 ميني أزرق، معه العلبة والفاتورة.',
    daysAgo: 1,
    steps: ['quoted'],
    price: 9_800,
  },
  {
    from: 'buyer',
    offer: 'sm-s921b-1',
    type: 'installation',
    description: 'نقل الصور والمحادثات من جهازي القديم وتركيب واقي شاشة.',
    daysAgo: 24,
    steps: ['quoted', 'accepted', 'working', 'ready', 'completed'],
    price: 250,
  },
];

/**
 * Cars have no separate offer id, so the listing's title identifies them.
 */
type SeededCar = Pick<VehicleReport, 'odometer' | 'checks'> &
  Partial<Pick<VehicleReport, 'defects' | 'privateVin' | 'status'>> & {
    titleStart: string;
    inspectedDaysAgo: number;
    servicedDaysAgo: number;
  };

/**
 * Shared in the same way as the device checks: the Corolla's report holds this object itself,
 * while the other two cars spread it into their own copy.
 */
const PASSED_CAR_CHECKS = {
  engine: 'pass',
  brakes: 'pass',
  frame: 'pass',
  tyres: 'pass',
  electrical: 'pass',
  airbags: 'pass',
};

/**
 * Each `titleStart` must match a seeded listing. `privateVin` is given only for the first car and
 * is an empty string for the others.
 */
const CARS: SeededCar[] = [
  {
    titleStart: 'هيونداي إلنترا AD موديل 2019 فبريكا بالكامل',
    odometer: 88_000,
    inspectedDaysAgo: 9,
    servicedDaysAgo: 34,
    defects: 'المساعدان الخلفيان يحتاجان التغيير قريبًا، وخصمتهما من السعر.',
    privateVin: 'KMHD74LF0KU123456',
    checks: { ...PASSED_CAR_CHECKS, airbags: 'unknown' },
  },
  {
    titleStart: 'كيا سبورتاج 2018',
    odometer: 112_300,
    inspectedDaysAgo: 20,
    servicedDaysAgo: 75,
    defects: 'رفرف وباب يمين رُشا بعد احتكاك في جراج.',
    checks: { ...PASSED_CAR_CHECKS, frame: 'fail', electrical: 'unknown' },
    status: 'preview_checked',
  },
  {
    titleStart: 'تويوتا كورولا 2021 أعلى فئة',
    odometer: 46_100,
    inspectedDaysAgo: 4,
    servicedDaysAgo: 18,
    checks: PASSED_CAR_CHECKS,
  },
];
