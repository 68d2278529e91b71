import { Note } from '@/kit/content/Note';

/** Tells which features are only previews. */
export function PreviewNote() {
  return <Note text="الفحص والضمان والدفع تجارب معاينة. المواعيد والطلبات محفوظة داخل حسابك." />;
}
