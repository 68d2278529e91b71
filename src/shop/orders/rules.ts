import { normalizePhone, validPhone } from '@/locale/phones';

interface OrderDetails {
  name: string;
  phone: string;
  address: string;
}

/** What a seller needs to deliver, in its normal form; throws the sentence that asks for the rest. */
export function orderDetails(typed: OrderDetails): OrderDetails {
  const [name, phone, address] = [
    typed.name.trim(),
    normalizePhone(typed.phone),
    typed.address.trim(),
  ];
  if (!name || !validPhone(phone) || address.length < 8) {
    throw new Error('أكمل الاسم ورقم الهاتف مع رمز الدولة والعنوان بالتفصيل.');
  }
  return { name, phone, address };
}
