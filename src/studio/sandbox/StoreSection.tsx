/*
 * Lets the member edit the store's fields, switch its automatic reply and open the related pages.
 * Two buttons send the same `store-save` action with different content: the save button takes
 * typed texts, and the reply toggle takes the store as saved. Below them come the plan with its
 * end date, links to the company section and the storefront, and a note on promotions.
 */
import { useRouter } from 'expo-router';

import { UNKNOWN_CAPABILITIES, useCapabilities } from '@/core/capabilities';
import { useSession } from '@/core/SessionProvider';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Field } from '@/kit/forms/Field';
import { dayText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { useSandbox } from './sandbox';

/** Edits the member's store and its automatic reply to buyers who ask whether an item is available. */
export function StoreSection() {
  const router = useRouter();
  // The note that promotions are coming waits until the capabilities are known. Otherwise it could
  // flash up for members who do have promotions.
  const capabilities = useCapabilities();
  // Goes into the storefront link as `seller`, which opens the member's own store.
  const myId = useSession((session) => session.user?.id);
  const { state, act, busyWith, textOf, fieldProps } = useSandbox();
  // The toggle spreads this saved store and flips `autoReply`, so unsaved typing is neither sent
  // nor lost. It passes the key `auto`, so that the save button doesn't look busy at the same
  // time.
  const { store } = state;
  // `autoReply` has no text field, so the save button sends it back unchanged next to the typed
  // texts. `discount` goes out as a string once typed, for example '12'.
  const { name, description, discount, reply, autoReply, plan, expires } = store;
  // Any plan other than `pro` is shown as free.
  const planName = plan === 'pro' ? 'احترافي تجريبي' : 'مجاني';
  // When this is empty, the plan is shown without an end date.
  const until = dayText(expires);
  return (
    <>
      <SectionTitle title="المتجر" />
      <Field label="اسم المتجر" {...fieldProps('name', name)} />
      <Field label="وصف المتجر" multiline {...fieldProps('description', description)} />
      <Field
        label="خصم مجموعات متجرك % (0–30)"
        keyboardType="number-pad"
        {...fieldProps('discount', discount)}
      />
      <Field label="رد التوفر المقترح" multiline {...fieldProps('reply', reply)} />
      <Button
        title="حفظ المتجر وقالب الرد"
        busy={busyWith('store-save')}
        onPress={() =>
          act(
            'store-save',
            {
              name: textOf('name', name),
              description: textOf('description', description),
              discount: textOf('discount', discount),
              reply: textOf('reply', reply),
              autoReply,
            },
            { done: 'تم حفظ المتجر.' },
          )
        }
      />
      <Button
        outline
        title={autoReply ? 'إيقاف رد التوفر التلقائي' : 'تفعيل رد التوفر التلقائي التجريبي'}
        busy={busyWith('auto')}
        onPress={() => act('store-save', { ...store, autoReply: !autoReply }, { key: 'auto' })}
      />
      <Text>
        {until ? `الباقة: ${translate(planName)} حتى ${until}` : `الباقة: ${translate(planName)}`}
      </Text>
      <Button
        outline
        title="إدارة باقات الشركة وحدود الاستخدام"
        onPress={() => router.push('/studio?section=company')}
      />
      <Text size={13} color={colors.ink2}>
        الباقة السابقة محفوظة في السجل. إدارة الأعضاء والعروض والتقارير من باقات الشركة.
      </Text>
      <Button
        outline
        title="معاينة صفحة متجري"
        onPress={() => router.push({ pathname: '/storefront', params: { seller: String(myId) } })}
      />
      {capabilities === UNKNOWN_CAPABILITIES || capabilities.promotions ? null : (
        <Text size={13} color={colors.ink2}>
          الترويج المدفوع وتمييز الإعلانات قريبًا.
        </Text>
      )}
    </>
  );
}
