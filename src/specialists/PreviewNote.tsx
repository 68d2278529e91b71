import { Note } from '@/kit/content/Note';

/** What of the workspace is a trial, and what is not. */
export function PreviewNote() {
  return <Note text="الفحص والضمان والدفع تجارب معاينة. المواعيد والطلبات محفوظة داخل حسابك." />;
}
