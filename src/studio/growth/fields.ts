import { useEffect, useRef } from 'react';

import { readWhole } from '@/lib/digits';
import { DAY } from '@/lib/durations';

const INVALID_DAYS = 'اختر مدة من 1 إلى 180 يومًا.';

export const TITLE_FIELD = {
  key: 'title',
  label: 'عنوان العرض',
  required: true,
  maxLength: 100,
} as const;

export const DAYS_FIELD = {
  key: 'days',
  label: 'مدة العرض بالأيام (1–180)',
  required: INVALID_DAYS,
  keyboard: { keyboardType: 'number-pad' },
  check(value: unknown) {
    const days = readWhole(String(value)) ?? 0;
    return days >= 1 && days <= 180 ? undefined : INVALID_DAYS;
  },
} as const;

/** The period for the typed days. A retry sends the same times, so that nothing is saved twice. */
export function usePeriod(open: boolean): (days: string) => Period {
  const lastPeriod = useRef<{ days: string; period: Period }>(undefined);
  useEffect(() => {
    // When the form closes, or opens again, the next period starts anew.
    return () => {
      lastPeriod.current = undefined;
    };
  }, [open]);
  return (days) => {
    if (lastPeriod.current?.days !== days) lastPeriod.current = { days, period: periodOf(days) };
    return lastPeriod.current.period;
  };
}

interface Period {
  starts: string;
  ends: string;
}

function periodOf(days: string): Period {
  const now = Date.now();
  const length = (readWhole(days) ?? 0) * DAY;
  return { starts: new Date(now).toISOString(), ends: new Date(now + length).toISOString() };
}
