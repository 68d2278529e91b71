/*
 * Links listings to projects, to verified ownership and to the cars that a part fits, and gives
 * one member a garage. Listings are named by the beginning of their titles, so renaming one means
 * changing its text here as well.
 */
import type { GarageCar, PartFitment } from '@/core/wire/autos';

import type { PersonKey } from './people';

// The data of the property and car tools.

export const PROJECT_UNITS: { titleStart: string; project: number }[] = [
  { titleStart: 'فيلا مستقلة بالشيخ زايد', project: 1 },
  { titleStart: 'توين هاوس 280 متر', project: 2 },
  { titleStart: 'شاليه غرفتين صف تاني', project: 3 },
  { titleStart: 'مكتب إداري 75 متر', project: 4 },
];

/** Listings with verified ownership. */
export const VERIFIED_LISTINGS = ['شقة 145 متر', 'فيلا مستقلة بالشيخ زايد', 'أرض مباني 300 متر'];

/**
 * A year of 0 and an empty model cannot be compared literally: a part listed from 2018 to 0 would
 * then fit no car at all. Code that matches cars has to handle both apart.
 */
export const FITMENTS: { titleStart: string; fits: PartFitment[] }[] = [
  {
    titleStart: 'طقم جنوط 16 بوصة',
    fits: [
      { make: 'هيونداي', model: 'إلنترا', yearFrom: 2016, yearTo: 2020 },
      { make: 'هيونداي', model: 'أكسنت', yearFrom: 2018, yearTo: 0 },
      { make: 'كيا', model: 'سيراتو', yearFrom: 0, yearTo: 0 },
    ],
  },
  {
    titleStart: 'كشافات أمامية أصلية',
    fits: [{ make: 'تويوتا', model: 'كورولا', yearFrom: 2020, yearTo: 2023 }],
  },
  {
    titleStart: 'تيل فرامل أمامي أصلي هيونداي',
    fits: [
      { make: 'هيونداي', model: 'إلنترا', yearFrom: 2016, yearTo: 2020 },
      { make: 'كيا', model: 'سيراتو', yearFrom: 2017, yearTo: 2021 },
    ],
  },
  {
    titleStart: 'فلتر زيت تويوتا',
    fits: [{ make: 'تويوتا', model: '', yearFrom: 2008, yearTo: 0 }],
  },
];

/**
 * Make and model have to be spelled as in `FITMENTS` to match: the first car, of 2018, falls
 * within 2016 to 2020 for two parts there.
 */
export const GARAGES: { owner: PersonKey; cars: Omit<GarageCar, 'id'>[] }[] = [
  {
    owner: 'buyer',
    cars: [
      { make: 'هيونداي', model: 'إلنترا', year: 2018, trim: 'هاي لاين', nickname: '' },
      { make: 'تويوتا', model: 'ياريس', year: 2014, trim: '', nickname: 'عربية ماما' },
    ],
  },
];
