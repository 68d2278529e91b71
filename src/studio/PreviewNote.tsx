import { UNKNOWN, useCapabilities } from '@/core/capabilities';
import { Note } from '@/kit/content/Note';

/** Stands where the shops take no money: everything is a trial then. */
export function PreviewNote() {
  const known = useCapabilities();
  if (known === UNKNOWN || known.commerce) return null;
  return <Note text="الدفع والشحن والضمان هنا تجارب معاينة. لا تُخصم أموال ولا تُرسل شحنات." />;
}
