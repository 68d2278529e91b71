/*
 * Offers three ways to finish a search: a row that submits the typed words, completions of the
 * text, and suggestions. The first and the last call `onSubmit` with a text, while a completion
 * passes its whole pick to `onPick`.
 */
import Search from 'lucide-react-native/icons/search';

import { Icon } from '@/kit/look/Icon';
import { Scroll, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { say } from '@/locale/say';
import { dismissOnDrag } from '@/platform/keyboardDismiss';

import { SearchAutocomplete } from '../search/SearchAutocomplete';
import { SearchSuggestions } from '../search/SearchSuggestions';
import type { SearchPick } from '../useSearch';

/** Suggestions while the user types a search. */
export function SearchOverlay({
  text,
  onSubmit,
  onPick,
}: {
  text: string;
  onSubmit: (text: string) => void;
  onPick: (pick: SearchPick) => void;
}) {
  // Serves only the test for blank input and the label. For "  oud " the label shows "oud", but
  // `onSubmit` and the completions receive the text as typed, spaces included.
  const words = text.trim();
  return (
    <Scroll
      // Dragging closes the keyboard, which covers the last suggestions.
      keyboardDismissMode={dismissOnDrag}
      style={ui.page}
      contentContainerStyle={[ui.column, styles.content]}
    >
      {words ? (
        <Tap onPress={() => onSubmit(text)} style={styles.searchFor}>
          <Icon of={Search} size={18} color={colors.navy} />
          <Text userContent weight="medium" numberOfLines={1} style={styles.words}>
            {say(`ابحث عن «${words}»`, `Search for “${words}”`)}
          </Text>
        </Tap>
      ) : null}
      <SearchAutocomplete query={text} onPick={onPick} />
      <SearchSuggestions onPick={onSubmit} />
    </Scroll>
  );
}

const styles = {
  content: { gap: 16, padding: 16 },
  searchFor: { flexDirection: 'row', gap: 10 },
  words: { flex: 1 },
} as const;
