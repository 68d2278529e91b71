/*
 * Loads a seller's stories and shows them as a sideways scrolling strip of cards. The section
 * takes no space until there is at least one story, so a seller without any leaves no empty
 * heading. Each card opens the story viewer, passing both the story and the seller.
 */
import { useRouter } from 'expo-router';
import Sparkles from 'lucide-react-native/icons/sparkles';

import { Api } from '@/core/marketApi';
import { thumb } from '@/core/media';
import { readStories, type Story } from '@/core/wire/story';
import { Pill } from '@/kit/content/Pill';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { useQuietResource } from '@/kit/data/useResource';
import { num } from '@/kit/look/format';
import { Box, Scroll, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { currencyLabel } from '@/locale/markets';
import { translate } from '@/locale/translate';
import { CroppedImage } from '@/stories/CroppedImage';

/** The seller's featured listings, including expired ones. */
export function SellerFeatured({ sellerId, isOwn }: { sellerId: number; isOwn: boolean }) {
  // A seller id of 0 yields an empty list without a request. The id is also the dependency, so
  // moving to another seller loads that seller's stories.
  const { data: stories } = useQuietResource(
    async () => (sellerId ? readStories(await Api.sellerStories(sellerId)) : []),
    [sellerId],
  );
  // Covers both a list that has not arrived and one that is empty; neither a spinner nor a message
  // is shown.
  if (!stories?.length) return null;
  return (
    <Box style={styles.section}>
      <SectionTitle icon={Sparkles} title={isOwn ? 'إعلاناتك المميزة' : 'إعلاناته المميزة'}>
        <Pill label={num(stories.length)} />
      </SectionTitle>
      <Scroll
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.cards}
      >
        {stories.map((story) => (
          <StoryCard key={story.id} story={story} sellerId={sellerId} />
        ))}
      </Scroll>
    </Box>
  );
}

function StoryCard({ story, sellerId }: { story: Story; sellerId: number }) {
  const router = useRouter();
  const { id, image, crop, ended, item } = story;
  // Falls through on empty strings as well as missing values: the story's own caption, then the
  // title of the linked listing, then a general label. The result serves as both the visible text
  // and the spoken label.
  const caption = story.caption || item?.title || translate('إعلان مميز');
  const state = ended ? 'انتهى' : 'نشط الآن';
  // The spoken label joins caption and state, so that an ended story can be told apart without
  // seeing the badge's colour. The price line needs a linked listing, and a free one shows a word
  // instead of a number.
  return (
    <Tap
      userContent
      accessibilityLabel={`${caption} · ${translate(state)}`}
      onPress={() => router.push({ pathname: '/stories', params: { id, seller: sellerId } })}
      style={styles.card}
    >
      <CroppedImage src={thumb(image, 320)} crop={crop} radius={14}>
        <Box style={[styles.state, ended && styles.ended]}>
          <Text size={11} weight="bold" color={ended ? '#fff' : '#0B2036'}>
            {state}
          </Text>
        </Box>
      </CroppedImage>
      <Text userContent weight="bold" size={13} numberOfLines={2} style={styles.caption}>
        {caption}
      </Text>
      {item ? (
        <Text userContent size={13} color={colors.ink2} numberOfLines={1}>
          {item.free
            ? translate('مجاني')
            : `${num(item.price)} ${translate(currencyLabel(item.currency))}`}
        </Text>
      ) : null}
    </Tap>
  );
}

/**
 * The strip's margin of -16 and the cards' padding of 16 cancel out: the first card lines up with
 * the heading, while scrolled cards can run 16 further out on both sides. The badge uses start
 * instead of left, so it follows the reading direction.
 */
const styles = {
  section: { gap: 10 },
  strip: { marginHorizontal: -16 },
  cards: { gap: 10, paddingHorizontal: 16 },
  card: { width: 140, justifyContent: 'flex-start' },
  state: {
    position: 'absolute',
    top: 8,
    start: 8,
    borderRadius: 8,
    paddingHorizontal: 8,
    backgroundColor: '#2CC9AC',
  },
  ended: { backgroundColor: 'rgba(8,22,34,0.72)' },
  caption: { marginTop: 6, lineHeight: 19 },
} as const;
