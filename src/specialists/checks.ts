/*
 * Defines which parts of a device or car are checked, the possible results, and the labels for the
 * parts.
 */
import { hasKey } from '@/lib/collections';

import { specialistLabel } from './labels';

// The parts of devices and cars that sellers check, and the possible results.

export const CHECK_RESULTS = ['unknown', 'pass', 'fail'] as const;

export const DEVICE_CHECKS = [
  'screen',
  'camera',
  'audio',
  'charging',
  'network',
  'activation',
] as const;

const VEHICLE_LABELS = {
  engine: 'المحرك',
  brakes: 'الفرامل',
  frame: 'الهيكل',
  tyres: 'الإطارات',
  electrical: 'الكهرباء',
  airbags: 'الوسائد الهوائية',
} as const;

/**
 * Derived from the labels, so a new car part needs one entry there and keeps its order.
 */
export const VEHICLE_CHECKS = Object.keys(VEHICLE_LABELS) as (keyof typeof VEHICLE_LABELS)[];

/**
 * Device parts have no label above and fall through to `specialistLabel`.
 */
export const checkLabel = (part: string) =>
  hasKey(VEHICLE_LABELS, part) ? VEHICLE_LABELS[part] : specialistLabel(part);
