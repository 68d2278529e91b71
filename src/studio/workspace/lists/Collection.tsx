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
import { productForm } from './forms';

/** One of the member's lists of offers. */
export function Collection({ collection }: { collection: OfferCollection }) {
  const { state, act, open, send, busyWith } = useWorkspace();
  const { id, name, offers } = collection;

  /** Applies a change to the newest version of the list, so that a second change doesn't undo the first. */
  const changed =
    (change: (offers: readonly string[]) => string[]) => (newest: StudioState | null) => {
      const now = newest?.hub.collections.find((one) => one.id === id) ?? collection;
      return { ...now, offers: change(now.offers) };
    };
  const remove = (offer: string) =>
    void act(
      'hub.collection',
      changed((all) => all.filter((one) => one !== offer)),
      { key: `${id} ${offer}` },
    );

  return (
    <Card about={name}>
      <Text userContent accessibilityRole="header" weight="bold" size={16}>
        {name}
      </Text>
      {[...new Set(offers)].map((offer) => {
        const known = state.offers.find((one) => one.id === offer);
        return (
          <Box key={offer} style={ui.between}>
            <Text userContent={Boolean(known)} style={styles.title}>
              {offerTitle(known)}
            </Text>
            <SmallButton
              danger
              title="إزالة"
              busy={busyWith(`${id} ${offer}`)}
              onPress={() => remove(offer)}
            />
          </Box>
        );
      })}
      <Button
        outline
        title="إضافة منتج للقائمة"
        onPress={() =>
          open(
            productForm(state.offers, (offer) =>
              send(
                'hub.collection',
                changed((all) => [...all, offer]),
              ),
            ),
          )
        }
      />
    </Card>
  );
}

const styles = { title: { flex: 1 } } as const;
