/*
 * Looks up suggestions for the typed text and lists them in a panel. The rows come in a fixed
 * order: how the server understood the text, its corrected spelling, then the single suggestions.
 * A press on a row hands the parent a text, a category or both to search for; nothing is searched
 * here.
 */
import Grid from 'lucide-react-native/icons/layout-grid';
import MapPin from 'lucide-react-native/icons/map-pin';
import Search from 'lucide-react-native/icons/search';
import Sparkles from 'lucide-react-native/icons/sparkles';
import Tag from 'lucide-react-native/icons/tag';
import type { ReactNode } from 'react';

import { Cl } from '@/core/listingApi';
import { readSuggestReply, type SuggestItem } from '@/core/wire/search';
import { useLookup } from '@/kit/data/useLookup';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import type { SearchPick } from '../useSearch';
import { DidYouMean } from './DidYouMean';

/**
 * Limits only the single suggestions; the two rows above them come on top of it.
 */
const MAX_ITEMS = 8;

/** The server's suggestions while the user types. */
export function SearchAutocomplete({
  query: typedText,
  onPick,
}: {
  query: string;
  onPick: (pick: SearchPick) => void;
}) {
  // Trimmed before the length is checked, so one letter and a space is still too short, and a
  // space typed after a word doesn't change the lookup's key.
  const text = typedText.trim();
  const reply = useLookup(
    text.length < 2 ? null : text,
    () => Cl.suggest(text).then(readSuggestReply),
    {
      delayMs: 250,
      keepPrevious: true,
    },
  );
  const items = reply?.items.slice(0, MAX_ITEMS) ?? [];
  const { didYouMean, parsed } = reply ?? {};
  // A parsed query without chips has nothing to show and counts as not understood, even if it
  // holds a text.
  const understood = parsed?.chips.length ? parsed : null;
  // Without this, an empty panel would show as a bare border, for example before the first reply.
  if (!items.length && !didYouMean && !understood) return null;

  // The understood row searches for the typed text, not for its chips. A suggestion with a text or
  // a category passes on both fields; one with neither is searched by its label.
  return (
    <Box style={styles.panel}>
      {understood ? (
        <Row icon={Sparkles} onPress={() => onPick({ q: text })}>
          <Text userContent numberOfLines={2} style={styles.label}>
            {say('ابحث عن: ', 'Search for: ')}
            {understood.chips.map(translate).join(' · ')}
            {understood.q ? ` · «${understood.q}»` : ''}
          </Text>
        </Row>
      ) : null}
      {didYouMean ? (
        <Row icon={Search} onPress={() => onPick({ q: didYouMean })}>
          <DidYouMean text={didYouMean} />
        </Row>
      ) : null}
      {items.map(({ kind, label, q, cat, hint }) => (
        <Row
          key={`${kind} ${label} ${hint}`}
          icon={ICONS[kind]}
          onPress={() => onPick(q || cat ? { q, cat } : { q: label })}
        >
          <Text numberOfLines={1} style={styles.label}>
            {label}
          </Text>
          {hint ? (
            <Text size={12} color={colors.ink3} numberOfLines={1}>
              {hint}
            </Text>
          ) : null}
        </Row>
      ))}
    </Box>
  );
}

/**
 * The Record type demands an icon for each kind, so a new kind of suggestion doesn't compile until
 * it has one here.
 */
const ICONS: Record<SuggestItem['kind'], Glyph> = {
  category: Grid,
  brand: Tag,
  term: Search,
  place: MapPin,
};

function Row({
  icon,
  onPress,
  children,
}: {
  icon: Glyph;
  onPress: () => void;
  children: ReactNode;
}) {
  return (
    <Tap onPress={onPress} pressedColor={colors.lightSoft} style={styles.row}>
      <Icon of={icon} size={18} color={colors.ink3} />
      {children}
    </Tap>
  );
}

const styles = {
  panel: {
    borderWidth: 1,
    borderColor: bgTone('#E5E7EB'),
    borderRadius: radius.surface,
    backgroundColor: bgTone('#fff'),
    overflow: 'hidden',
    // Without padding the first row's line is hidden under the border.
    paddingTop: 0,
  },
  row: {
    flexDirection: 'row',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 14,
    borderTopWidth: 1,
    borderTopColor: bgTone('#EDF0F4'),
    marginTop: -1,
  },
  label: { flex: 1 },
} as const;
