/*
 * Shows the dimensions of a product and, for each room the shopper has saved, whether it gets
 * through the door and fits the space. The verdicts arrive ready in `personal`; nothing is
 * calculated here.
 */
import { useRouter } from 'expo-router';

import type { ShopProduct } from '@/core/wire/shop/product';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { joined } from '@/locale/joined';

/** Tells whether the product fits through the doors and into the rooms that the shopper has saved. */
export function SpaceCheck({ data: { offers, personal } }: { data: ShopProduct }) {
  const router = useRouter();
  // The first offer that states dimensions speaks for the whole product. If none does, the section
  // is left out.
  const size = offers.find(({ dims }) => dims)?.dims;
  if (!size) return null;
  // Only the first entry of `fit` is read. A guest without `personal` and a member without entries
  // both end up with an empty list; the text below then tells them apart.
  const rooms = personal?.fit[0]?.rooms ?? [];
  return (
    <Section title="هل يناسب مساحتك؟">
      <Text>{`الأبعاد: عرض ${size.w} × عمق ${size.d} × ارتفاع ${size.h} سم`}</Text>
      {rooms.map(({ id, name, door, space, fits, margin }) => (
        <Text key={id} weight="medium" color={fits ? colors.ok : colors.red}>
          {`${asWritten(name)}: ${joined([
            door ? 'يمر من الباب' : 'لا يمر من الباب',
            space ? `يتسع (هامش ${margin} سم)` : 'لا يتسع في المساحة',
          ])}`}
        </Text>
      ))}
      {rooms.length ? null : (
        <Text>
          {personal ? 'لم تحفظ أبعاد أي غرفة بعد.' : 'سجّل الدخول واحفظ أبعاد غرفتك وبابك للفحص.'}
        </Text>
      )}
      <Text size={12} color={colors.ink2}>
        حساب هندسي تقريبي يسمح بإمالة القطعة؛ قِس الممرات والسلالم قبل الشراء.
      </Text>
      <Button outline title="غرفي ومساحاتي" onPress={() => router.push('/my-space')} />
    </Section>
  );
}
