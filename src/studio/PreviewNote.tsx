import { UNKNOWN_CAPABILITIES, useCapabilities } from '@/core/capabilities';
import { Note } from '@/kit/content/Note';

/** Says that payment and shipping are only simulated; null if the shops take real money. */
export function PreviewNote() {
  const capabilities = useCapabilities();
  if (capabilities === UNKNOWN_CAPABILITIES || capabilities.commerce) return null;
  return <Note text="الدفع والشحن والضمان هنا تجارب معاينة. لا تُخصم أموال ولا تُرسل شحنات." />;
}
