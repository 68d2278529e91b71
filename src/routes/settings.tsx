/*
 * A placeholder page: it gives `Coming` a title, and `Coming` draws the rest.
 */
import { Coming } from '@/shell/Coming';

export default function Settings() {
  return <Coming title="الإعدادات" />;
}
