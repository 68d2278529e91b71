/*
 * Draws one business as a card: avatar, name, description and a line of facts, above a button that
 * opens its storefront and, for other people's businesses, a follow button. The card keeps no
 * state. The follow button's title comes from the row in `store`, so after a press it changes only
 * when the parent passes a changed row.
 */
import { useRouter } from 'expo-router';

import type { StoreRow } from '@/core/wire/seller';
import { Avatar } from '@/kit/content/Avatar';
import { Button } from '@/kit/controls/Button';
import { card } from '@/kit/controls/menu';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

interface StoreCardProps {
  store: StoreRow;
  /** True if the business belongs to the viewer. */
  isOwn: boolean;
  /** True while a press on "follow" is being sent. */
  busy: boolean;
  /**
   * Called for following and unfollowing alike; the parent has to read the direction from the
   * row's `following`.
   */
  onFollow: () => void;
}

export function StoreCard({ store, isOwn, busy, onFollow }: StoreCardProps) {
  const router = useRouter();
  // `following` sets both the look and the title of the second button: filled for "follow",
  // outlined for "unfollow".
  const { id, name, description, following } = store;
  return (
    <Box style={styles.card}>
      <Box style={styles.head}>
        <Avatar name={name} size={52} />
        <Box style={styles.words}>
          <Text userContent weight="bold" size={17} numberOfLines={2}>
            {name}
          </Text>
          {description ? (
            <Text userContent size={13} color={colors.ink2} numberOfLines={2}>
              {translate(description)}
            </Text>
          ) : null}
          <Text userContent size={12} color={colors.ink2}>
            {factsOf(store)}
          </Text>
        </Box>
      </Box>
      <ItemNameContext value={name}>
        <Box style={styles.buttons}>
          <Box style={styles.half}>
            <Button
              outline
              title="زيارة النشاط"
              onPress={() => router.push({ pathname: '/storefront', params: { seller: id } })}
            />
          </Box>
          {isOwn ? null : (
            <Box style={styles.half}>
              <Button
                outline={following}
                title={following ? 'إلغاء المتابعة' : 'متابعة النشاط'}
                busy={busy}
                onPress={onFollow}
              />
            </Box>
          )}
        </Box>
      </ItemNameContext>
    </Box>
  );
}

/**
 * Empty texts are dropped before joining: without a city text the line starts with the number of
 * listings, not with a stray separator.
 */
function factsOf({ city, listings, followers }: StoreRow): string {
  const facts = [translate(city), counted(listings, 'إعلان'), counted(followers, 'متابع')];
  return facts.filter(Boolean).join(' · ');
}

/**
 * The padding stands after the shared `card` style so that it wins over any padding there. Both
 * buttons use `half`, so they share the row equally; on the viewer's own business the first one is
 * alone and fills it.
 */
const styles = {
  card: { ...card, padding: 14, gap: 12, marginBottom: 12 },
  head: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 2 },
  buttons: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
} as const;
