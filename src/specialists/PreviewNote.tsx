/*
 * Tells members which specialist features are previews, in fixed wording.
 */
import { Note } from '@/kit/content/Note';

export function PreviewNote() {
  return <Note text="الفحص والضمان والدفع تجارب معاينة. المواعيد والطلبات محفوظة داخل حسابك." />;
}
