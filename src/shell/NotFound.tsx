import { router } from 'expo-router';
import Compass from 'lucide-react-native/icons/compass';

import { Button } from '@/kit/Button';
import { Screen } from '@/kit/Screen';
import { Empty } from '@/kit/states';

/** For addresses that lead nowhere, such as an old link. */
export function NotFound() {
  return (
    <Screen title="">
      <Empty
        glyph={Compass}
        title="الصفحة غير موجودة"
        message="ربما تغيّر الرابط أو لم يعد متاحًا."
        action={<Button title="العودة للرئيسية" onPress={() => router.dismissTo('/')} />}
      />
    </Screen>
  );
}
