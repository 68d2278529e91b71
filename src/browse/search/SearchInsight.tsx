/*
 * Tells the user what the server made of the searched text: the filters it recognised as pills,
 * and a corrected spelling. The correction takes one of two forms, depending on whether the
 * results already follow it.
 */
import Sparkles from 'lucide-react-native/icons/sparkles';

import type { ListingsPage } from '@/core/wire/listing';
import { Pill } from '@/kit/content/Pill';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { DidYouMean } from './DidYouMean';

/** How the server understood or corrected the searched text, shown above the results. */
export function SearchInsight({
  data,
  onSearch,
}: {
  data: ListingsPage | null;
  onSearch: (text: string) => void;
}) {
  // Without a page of results there is nothing to explain.
  if (!data) return null;
  const { parsed, didYouMean, corrected, originalQuery = '' } = data;
  // If the server has already searched for the corrected text, a sentence only names both texts.
  // If it hasn't, the suggestion can be pressed, and onSearch gets the suggested text.
  return (
    <>
      {parsed?.chips.length ? (
        <Box style={styles.understood}>
          <Icon of={Sparkles} size={16} color={colors.accent} />
          <Text size={13} color={colors.ink2}>
            فهمنا بحثك:
          </Text>
          {parsed.chips.map((chip) => (
            <Pill key={chip} label={chip} tone="mint" />
          ))}
        </Box>
      ) : null}
      {didYouMean && corrected ? (
        <Text userContent color={colors.ink2}>
          {say('عرضنا نتائج ', 'Showing results for ')}
          <Text userContent weight="bold">
            {didYouMean}
          </Text>
          {say(` بدل «${originalQuery}».`, ` instead of “${originalQuery}”.`)}
        </Text>
      ) : null}
      {didYouMean && !corrected ? (
        <Tap onPress={() => onSearch(didYouMean)}>
          <DidYouMean text={didYouMean} />
        </Tap>
      ) : null}
    </>
  );
}

const styles = {
  understood: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
} as const;
