import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { Scroll, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { facetsOf, toggle, type Facet } from '../facets';
import { activeFilterCount, type SearchQuery } from '../query';
import { Chip } from './Chip';
import { FacetSheet } from './FacetSheet';

interface SearchChipsProps {
  value: SearchQuery;
  onChange: (next: SearchQuery) => void;
  onOpenFilters: () => void;
  /** Undefined if there is nothing to clear. */
  onClearAll?: () => void;
}

/** The filters of a search as chips: first those that are set, each with a cross, then the others. */
export function SearchChips({ value, onChange, onOpenFilters, onClearAll }: SearchChipsProps) {
  const meta = useSession((session) => session.meta);
  const [openFacet, setOpenFacet] = useState<Facet | null>(null);

  const facets = facetsOf(value).filter((facet) => facet.kind !== 'tag' || facet.isOn(value));
  const activeFacets = facets.filter((facet) => facet.isOn(value));
  const otherFacets = facets.filter((facet) => !facet.isOn(value));
  const count = activeFilterCount(value);

  function press(facet: Facet): void {
    if (facet.kind === 'toggle') onChange(toggle(value, facet));
    else if (facet.kind === 'tag') onOpenFilters();
    else setOpenFacet(facet);
  }

  const renderChip = (facet: Facet) => (
    <Chip
      // A spec field may have the same id as another filter, such as "condition".
      key={`${facet.kind} ${facet.id}`}
      label={facet.text(value, meta)}
      on={facet.isOn(value)}
      caret={facet.kind !== 'toggle'}
      // A seller can't be chosen here, only removed.
      onPress={facet.id === 'seller' ? undefined : () => press(facet)}
      onClear={() => onChange(facet.clear(value))}
    />
  );

  return (
    <>
      <Scroll
        // A new search text scrolls the chips back to their start.
        key={value.q}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        <Chip
          icon={SlidersHorizontal}
          label={translate('الفلاتر') + (count ? ` (${count})` : '')}
          on={count > 0}
          onPress={onOpenFilters}
        />
        {activeFacets.map(renderChip)}
        {activeFacets.length > 1 && onClearAll ? (
          <Tap onPress={onClearAll} style={styles.clearAll}>
            <Text weight="medium" color={colors.red}>
              مسح الكل
            </Text>
          </Tap>
        ) : null}
        {otherFacets.map(renderChip)}
      </Scroll>
      <FacetSheet
        facet={openFacet}
        query={value}
        onClose={() => setOpenFacet(null)}
        onApply={(next) => {
          onChange(next);
          setOpenFacet(null);
        }}
      />
    </>
  );
}

const styles = {
  row: { gap: 8, paddingHorizontal: 16, paddingVertical: 6 },
  clearAll: { paddingHorizontal: 10 },
} as const;
