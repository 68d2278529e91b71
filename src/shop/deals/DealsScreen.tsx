/*
 * Lists flash deals for one market, optionally from official stores only. The two filters form one
 * string that drives loading: changing a filter changes the string, and the string is also stored
 * with the items it was loaded for. Comparing the two shows whether the list on screen belongs to
 * the current choice.
 */
import Zap from 'lucide-react-native/icons/zap';
import { useState } from 'react';

import { commerce } from '@/core/commerceApi';
import { readFlashDeals } from '@/core/wire/shop/lists';
import { Choice } from '@/kit/controls/Choice';
import { LazyRows } from '@/kit/data/lazy';
import { RevealInOrder } from '@/kit/data/RevealInOrder';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { Screen } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { TRADE_MARKETS } from '@/locale/markets';

import { FlashDealCard } from './FlashDealCard';

export function DealsScreen() {
  const [market, setMarket] = useState('EG');
  const [officialOnly, setOfficialOnly] = useState(false);
  // For example "EG false" at first, and "EG true" once only official stores are wanted.
  const filters = `${market} ${officialOnly}`;
  // The filters are captured with the request, so the result says which choice it answers even if
  // the shopper has since picked another.
  const deals = useResource(
    async () => ({ filters, items: readFlashDeals(await commerce.deals(market, officialOnly)) }),
    [],
    filters,
  );
  // The deals for the previous filters stay on screen while the new ones load, but not if loading fails.
  const isOutdated = Boolean(deals.error) && deals.data?.filters !== filters;
  // If the switch from "EG false" to "EG true" fails, the data still says "EG false" and is hidden
  // in favour of the error. If a reload with unchanged filters fails, the strings match and the
  // list stays.
  return (
    <Screen title="عروض البرق">
      <Box style={styles.filters}>
        {TRADE_MARKETS.map(({ value, label }) => (
          <Choice
            key={value}
            label={label}
            selected={value === market}
            onPress={() => setMarket(value)}
          />
        ))}
        <Choice
          label="متاجر رسمية فقط"
          selected={officialOnly}
          onPress={() => setOfficialOnly(!officialOnly)}
        />
      </Box>
      <RevealInOrder>
        <Loaded
          of={isOutdated ? { ...deals, data: null } : deals}
          isEmpty={({ items }) => !items.length}
          empty={<Empty glyph={Zap} title="لا توجد عروض برق الآن" />}
        >
          {({ items }) => (
            <Box style={styles.deals}>
              <LazyRows items={items} rowHeight={165}>
                {(deal) => <FlashDealCard key={deal.id} deal={deal} />}
              </LazyRows>
            </Box>
          )}
        </Loaded>
        <Text size={12} color={colors.ink2}>
          السعر الخاص يُطبَّق على الخادم عند الدفع ضمن الكمية والمدة المحددتين.
        </Text>
      </RevealInOrder>
    </Screen>
  );
}

const styles = {
  filters: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  deals: { gap: 12 },
} as const;
