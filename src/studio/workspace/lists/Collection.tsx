/*
 * Shows one list of offers, with a button to remove each offer and one to add another. A change
 * sends the whole list as 'hub.collection', not just the offer concerned. Both changes therefore
 * pass a function that builds the message from the newest state, and they fall back to the list in
 * the props if that state is null or lacks it.
 */
import type { StudioState } from '@/core/wire/studio/document';
import type { OfferCollection } from '@/core/wire/studio/hub';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { SmallButton } from '@/kit/controls/SmallButton';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { ui } from '@/kit/look/ui';

import { offerTitle } from '../../studio';
import { useWorkspace } from '../workspace';
import { addOfferForm } from './forms';

/** One of the member's lists of offers. */
export function Collection({ collection }: { collection: OfferCollection }) {
  const { state, act, open, send, busyWith } = useWorkspace();
  const { id, name, offers } = collection;

  /** The newest version of the list. Changing an older one would undo the change before. */
  const newestList = (newest: StudioState | null) =>
    newest?.hub.collections.find((list) => list.id === id) ?? collection;
  const add = (offerId: string) =>
    send('hub.collection', (newest) => {
      const list = newestList(newest);
      return { ...list, offers: [...list.offers, offerId] };
    });
  const remove = (offerId: string) => {
    // Filters out every copy of the id: ['a', 'b', 'a'] without 'a' leaves ['b']. This fits the
    // rows below, where a repeated id appears once.
    const fields = (newest: StudioState | null) => {
      const list = newestList(newest);
      return { ...list, offers: list.offers.filter((otherId) => otherId !== offerId) };
    };
    // The key names both list and offer, so an offer that is also in another list isn't marked
    // busy there.
    void act('hub.collection', fields, { key: `${id} ${offerId}` });
  };

  return (
    <Card about={name}>
      <Text userContent accessibilityRole="header" weight="bold" size={16}>
        {name}
      </Text>
      {[...new Set(offers)].map((offerId) => {
        // An id with no matching offer still gets a row, so that it can be removed.
        const offer = state.offers.find((offer) => offer.id === offerId);
        return (
          <Box key={offerId} style={ui.between}>
            <Text userContent={Boolean(offer)} style={styles.title}>
              {offerTitle(offer)}
            </Text>
            <SmallButton
              danger
              title="إزالة"
              busy={busyWith(`${id} ${offerId}`)}
              onPress={() => remove(offerId)}
            />
          </Box>
        );
      })}
      <Button
        outline
        title="إضافة منتج للقائمة"
        onPress={() => open(addOfferForm(state.offers, add))}
      />
    </Card>
  );
}

const styles = { title: { flex: 1 } } as const;
