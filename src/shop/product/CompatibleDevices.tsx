/*
 * Lists which devices an accessory fits, starting with a verdict for each device the shopper has
 * saved. Without a compatibility list nothing is shown, not even the saved devices. A shopper with
 * personal data but no devices gets a hint to save one.
 */
import { useRouter } from 'expo-router';

import type { ShopProduct } from '@/core/wire/shop/product';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';

/**
 * Longer lists are cut here without a note: of 45 devices, the first 30 are shown.
 */
const MAX_DEVICES = 30;

/** The devices that an accessory fits, the shopper's own first. */
export function CompatibleDevices({ data: { compat, personal } }: { data: ShopProduct }) {
  // Stays above the early return, since hooks must run in the same order on every render.
  const router = useRouter();
  if (!compat.length) return null;
  return (
    <Section title="الأجهزة المتوافقة">
      {personal?.devices.map(({ id, label, brand, model, fits }) => {
        // An empty label falls back to brand and model, for example "Apple iPhone 13".
        const name = asWritten(label || `${brand} ${model}`);
        // One matching entry in `fits` is enough for a positive verdict.
        const verdict = translate(fits.length ? 'يناسب جهازك' : 'غير مدرج لجهازك');
        return (
          <Text key={id} weight="medium" color={fits.length ? colors.ok : colors.red}>
            {`${name}: ${verdict}`}
          </Text>
        );
      })}
      {personal && !personal.devices.length ? (
        <Text>احفظ جهازك لتعرف فورًا إن كان الملحق يناسبه.</Text>
      ) : null}
      <Text color={colors.ink2}>
        {joined(compat.slice(0, MAX_DEVICES).map((device) => asWritten(device.replace('/', ' '))))}
      </Text>
      <Text size={12} color={colors.ink2}>
        القائمة كما أدخلها البائع؛ راجع الموديل الدقيق قبل الشراء.
      </Text>
      <Button outline title="أجهزتي" onPress={() => router.push('/my-space')} />
    </Section>
  );
}
