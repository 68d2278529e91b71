import { Coming } from '@/shell/Coming';

export default function EditProfile() {
  return <Coming title="تعديل الملف الشخصي" />;
}
