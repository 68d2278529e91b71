import { normalizePhone, validPhone } from '@/locale/phones';

interface OrderDetails {
  name: string;
  phone: string;
  address: string;
}

export const INCOMPLETE = 'أكمل الاسم ورقم الهاتف مع رمز الدولة والعنوان بالتفصيل.';

export const isReachable = (phone: string) => validPhone(normalizePhone(phone));
export const isDetailed = (address: string) => address.trim().length >= 8;

/** Trims the texts and normalizes the phone number. Throws if one of them is missing or too short. */
export function orderDetails({ name, phone, address }: OrderDetails): OrderDetails {
  if (!name.trim() || !isReachable(phone) || !isDetailed(address)) throw new Error(INCOMPLETE);
  return { name: name.trim(), phone: normalizePhone(phone), address: address.trim() };
}
