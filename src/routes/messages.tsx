import { Coming } from '@/shell/Coming';

export default function Messages() {
  return <Coming title="الرسائل" />;
}
