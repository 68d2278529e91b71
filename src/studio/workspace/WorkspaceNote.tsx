import { Note } from '@/kit/content/Note';

/** Tells which features of the workspace are only previews. */
export function WorkspaceNote() {
  return (
    <Note text="عروض الأسعار ومراحل التسليم مسجلة في التطبيق. لا يتم دفع أو حجز أموال. المزادات تجارب غير ملزمة ولا تحجز السلعة من متجرها." />
  );
}
