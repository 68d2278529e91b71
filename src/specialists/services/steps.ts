import type { DeviceServiceRequest } from '@/core/wire/specialists/devices';
import type { Step } from '@/lib/steps';
import { say } from '@/locale/say';

type Side = 'customer' | 'provider';

interface ServiceStep extends Step<Side> {
  /** Goes with it to the server, which could also play the provider. */
  sends?: { simulateProvider: false };
}

const sends = { simulateProvider: false } as const;

/** How a repair, an installation or a trade-in goes, from the request to the collection. */
export const SERVICE_STEPS: readonly ServiceStep[] = [
  { label: 'إرسال عرض السعر', by: ['provider'], from: ['requested'], to: 'quoted', sends },
  { label: 'قبول العرض التجريبي', by: ['customer'], from: ['quoted'], to: 'accepted' },
  { label: 'بدء الخدمة', by: ['provider'], from: ['accepted'], to: 'working', sends },
  {
    // The state that it leads to has the same name in Arabic.
    get label() {
      return say('جاهز للاستلام', 'Mark as ready');
    },
    by: ['provider'],
    from: ['working'],
    to: 'ready',
    sends,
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

/** While it stands so, the customer chooses one of the seller's times. */
export const BOOKABLE = 'accepted';

export const sideOf = (
  { customer, provider }: Pick<DeviceServiceRequest, 'customer' | 'provider'>,
  user: number,
): Side | null => (user === provider ? 'provider' : user === customer ? 'customer' : null);
