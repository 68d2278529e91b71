/*
 * Lets the user pick two catalogue products and prints the comparison lines for them, followed by
 * the source of each one's specs. Only the two ids are kept as state. The products are looked up
 * again on each render, so the result follows the current list and disappears if a chosen product
 * leaves it.
 */
import { useState } from 'react';

import type { CatalogProduct } from '@/core/wire/studio/catalogue';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { LabelledPicker } from '@/kit/controls/Picker';
import { openExternal } from '@/kit/frames/links';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { TintedBox } from '../../TintedBox';
import { accessoryChecks } from './compatibility';

/** Compares a device with an accessory, by the specs that their owners have entered. */
export function AccessoryCheck({ products }: { products: readonly CatalogProduct[] }) {
  const [deviceId, setDeviceId] = useState('');
  const [accessoryId, setAccessoryId] = useState('');
  const device = products.find(({ id }) => id === deviceId);
  const accessory = products.find(({ id }) => id === accessoryId);
  // The empty value is the initial state of both pickers and lets the user undo a choice.
  const models = [
    { value: '', label: 'غير محدد' },
    ...products.map(({ id, brand, model }) => ({ value: id, label: `${brand} · ${model}` })),
  ];
  // The second picker leaves out the chosen device but keeps the empty item. If the device is
  // later changed to the product already picked as accessory, `accessoryId` still holds that id,
  // so the result also needs `device !== accessory`.
  return (
    <Card>
      <Text accessibilityRole="header" weight="bold" size={17}>
        مقارنة الجهاز والملحق
      </Text>
      <LabelledPicker label="موديل الجهاز" value={deviceId} items={models} onChange={setDeviceId} />
      <LabelledPicker
        label="موديل الملحق"
        value={accessoryId}
        items={models.filter(({ value }) => !value || value !== deviceId)}
        onChange={setAccessoryId}
      />
      {device && accessory && device !== accessory ? (
        <>
          {accessoryChecks(device, accessory).map((line) => (
            <Text key={line}>{line}</Text>
          ))}
          <Source of={device} />
          <Source of={accessory} />
        </>
      ) : null}
    </Card>
  );
}

/**
 * A product without a source gets a note in place of the button.
 */
function Source({ of: { title, specs } }: { of: CatalogProduct }) {
  const { sourceDate, sourceUrl } = specs;
  return (
    <TintedBox>
      <Text userContent weight="bold">
        {title}
      </Text>
      {sourceDate ? <Text>{`تاريخ مراجعة المصدر: ${sourceDate}`}</Text> : null}
      {sourceUrl ? (
        <Button outline title="فتح مصدر المواصفات" onPress={() => openExternal(sourceUrl)} />
      ) : (
        <Text color={colors.ink2}>لم يضف صاحب الموديل مصدرًا للمواصفات.</Text>
      )}
    </TintedBox>
  );
}
