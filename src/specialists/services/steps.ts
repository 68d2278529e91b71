import type { DeviceServiceRequest } from '@/core/wire/specialists/devices';
import type { Step } from '@/lib/steps';
import { say } from '@/locale/say';

type Side = 'customer' | 'provider';

interface ServiceStep extends Step<Side> {
  /** Extra fields of the request, which keep the server from simulating the provider. */
  extraFields?: { simulateProvider: false };
}

const extraFields = { simulateProvider: false } as const;

/** The steps of every service in `SERVICE_TYPES`, from the request to the collection of the device. */
export const SERVICE_STEPS: readonly ServiceStep[] = [
  { label: 'إرسال عرض السعر', by: ['provider'], from: ['requested'], to: 'quoted', extraFields },
  { label: 'قبول العرض التجريبي', by: ['customer'], from: ['quoted'], to: 'accepted' },
  { label: 'بدء الخدمة', by: ['provider'], from: ['accepted'], to: 'working', extraFields },
  {
    // In Arabic, the status after this step has the same text, so the dictionary can't translate both.
    get label() {
      return say('جاهز للاستلام', 'Mark as ready');
    },
    by: ['provider'],
    from: ['working'],
    to: 'ready',
    extraFields,
  },
  { label: 'تأكيد الاستلام', by: ['customer'], from: ['ready'], to: 'completed' },
  {
    label: 'إلغاء الطلب',
    by: ['customer', 'provider'],
    from: ['requested', 'quoted'],
    to: 'cancelled',
    outline: true,
  },
];

export const SERVICE_TYPES = ['repair', 'installation', 'tradein', 'warranty'] as const;

/** The status in which the customer can book one of the seller's times. */
export const BOOKABLE_STATUS = 'accepted';

export function sideOf(
  { customer, provider }: Pick<DeviceServiceRequest, 'customer' | 'provider'>,
  user: number,
): Side | null {
  if (user === provider) return 'provider';
  return user === customer ? 'customer' : null;
}
