/*
 * Shows one bundle with its discount, its offers and quantities, and its period, and lets the
 * member pause or resume it. The bundle itself holds just offer ids, so titles are looked up in
 * the studio's inventory.
 */
import type { GrowthBundle } from '@/core/wire/studio/growth';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';

import { useStudio } from '../studio';
import { periodText } from './period';

export function BundleCard({ bundle }: { bundle: GrowthBundle }) {
  const { state, act, busy, busyWith } = useStudio();
  const { id, title, percent, offers, active } = bundle;
  // An offer that is no longer in the inventory appears under its id, so its line and quantity
  // don't vanish from the card.
  const titleOf = (offerId: string) =>
    state.inventory.find((offer) => offer.id === offerId)?.title ?? offerId;
  return (
    <Card about={title}>
      <Text userContent weight="bold" size={16}>{`${title} · ${percent}%`}</Text>
      {offers.map((item) => (
        <Text key={item.id} userContent>{`${titleOf(item.id)} × ${item.quantity}`}</Text>
      ))}
      <Text>{periodText(bundle)}</Text>
      <Locked while={busy}>
        <Button
          outline
          title={active ? 'إيقاف الحزمة' : 'استئناف الحزمة'}
          busy={busyWith(id)}
          onPress={() => void act('growth.bundle.pause', { id, active: !active }, { key: id })}
        />
      </Locked>
    </Card>
  );
}
