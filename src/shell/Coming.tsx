/*
 * Fills a page with a notice and a button that leads home. Callers choose only the title. The
 * button uses `dismissTo`, which goes back to a home already in the stack instead of opening
 * another above it.
 */
import { router } from 'expo-router';
import Hammer from 'lucide-react-native/icons/hammer';

import { Button } from '@/kit/Button';
import { Screen } from '@/kit/Screen';
import { Empty } from '@/kit/states';

/** An honest page for what isn't built yet. */
export function Coming({ title }: { title: string }) {
  return (
    <Screen title={title}>
      <Empty
        glyph={Hammer}
        title="نعمل على هذه الصفحة"
        message="ستجدها هنا في تحديث قادم. بقية التطبيق يعمل كالمعتاد."
        action={<Button title="العودة للرئيسية" outline onPress={() => router.dismissTo('/')} />}
      />
    </Screen>
  );
}
