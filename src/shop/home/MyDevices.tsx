/*
 * Keeps the shopper's devices and looks up accessories for them. Saving and deleting go through
 * the shared `shopper`, while the accessory search has its own action and state here, because its
 * result belongs to one device and isn't part of the profile. The saved devices arrive as props,
 * so this component holds no copy of them.
 */
import { useRouter } from 'expo-router';
import Trash2 from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';

import { commerce } from '@/core/commerceApi';
import type { Id } from '@/core/wire/id';
import { readAccessories, type ShopperProfile } from '@/core/wire/shopper';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { IconButton } from '@/kit/controls/IconButton';
import { useAction } from '@/kit/data/useAction';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import type { Shopper } from '../useShopper';

interface DevicesProps {
  devices: ShopperProfile['devices'];
  shopper: Shopper;
}

/**
 * Taken from the reader's return type, so it follows any change in the wire format.
 */
type Accessories = ReturnType<typeof readAccessories>;

/** Lists the shopper's devices, finds accessories that fit them, and saves new devices. */
export function MyDevices({ devices, shopper }: DevicesProps) {
  const form = useForm(FIELDS);
  const { brand, model } = form.entries;
  // Holds one search at a time. The device's id is stored with the items, so that they appear
  // under that device and vanish from the previous one when another search succeeds.
  const [results, setResults] = useState<{ device: Id; items: Accessories }>();
  const search = useAction({ alerts: true });
  // `act` gives a falsy result on failure. The form is then left as it is, so the shopper can try
  // again without retyping.
  const save = () =>
    form.submit(async (device) => {
      if (await shopper.act('device.save', device)) form.reset();
    });
  // The state is set after the reply has been read, so a failed search leaves the earlier results
  // in place.
  const find = async (device: Id) =>
    setResults({ device, items: await commerce.catalog({ device }).then(readAccessories) });

  // The label is optional. An empty one gives way to brand and model, both as the visible name and
  // as the item name for the controls inside. Saving needs a brand and a model that are more than
  // spaces.
  return (
    <Section title="أجهزتي">
      <Text color={colors.ink2}>احفظ موديل هاتفك أو جهازك لتعرض الملحقات المتوافقة معه فقط.</Text>
      {devices.map(({ id, brand, model, label }) => (
        <ItemNameContext key={id} value={label || `${brand} ${model}`}>
          <Box style={styles.device}>
            <Box style={ui.between}>
              <Text userContent weight="bold" style={styles.name}>
                {label || `${brand} ${model}`}
              </Text>
              <IconButton
                of={Trash2}
                label="حذف الجهاز"
                color={colors.red}
                busy={shopper.busyWith('device.delete', id)}
                onPress={() => void shopper.act('device.delete', { id })}
              />
            </Box>
            <Button
              outline
              title="ملحقات تناسبه"
              busy={search.busyWith(id)}
              onPress={() => void search.run(id, () => find(id))}
            />
            {results?.device === id ? <AccessoryLinks items={results.items} /> : null}
          </Box>
        </ItemNameContext>
      ))}
      <FormFields form={form} />
      <Button
        title="حفظ الجهاز"
        busy={form.busy}
        disabled={!String(brand ?? '').trim() || !String(model ?? '').trim()}
        onPress={() => void save()}
      />
    </Section>
  );
}

function AccessoryLinks({ items }: { items: Accessories }) {
  const router = useRouter();
  // An empty list means that the search succeeded without a match. Before a search this component
  // isn't rendered at all.
  if (!items.length) return <Text color={colors.ink2}>لا توجد ملحقات مدرجة لهذا الجهاز بعد.</Text>;
  return items.map(({ id, title }) => (
    <Button
      key={id}
      outline
      title={title}
      onPress={() => router.push(`/shop/${encodeURIComponent(id)}`)}
    />
  ));
}

/**
 * Stops the keyboard from changing the case of names that start with a small letter.
 */
const NO_CAPITALS = { autoCapitalize: 'none' } as const;

/**
 * The keys are also the names under which `device.save` receives the values. `as const` keeps them
 * as literal types, which is how `form.entries` can know `brand` and `model`.
 */
const FIELDS = [
  {
    key: 'brand',
    label: 'الماركة (مثل Samsung)',
    required: true,
    maxLength: 50,
    keyboard: NO_CAPITALS,
  },
  {
    key: 'model',
    label: 'الموديل (مثل Galaxy S24)',
    required: true,
    maxLength: 70,
    keyboard: NO_CAPITALS,
  },
  { key: 'label', label: 'اسم مختصر (اختياري)', maxLength: 60 },
] as const;

const styles = {
  device: { gap: 10 },
  name: { flex: 1 },
} as const;
