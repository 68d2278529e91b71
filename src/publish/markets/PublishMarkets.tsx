/*
 * Lets the seller pick one of three visibility modes and, in any mode but `home`, the other
 * markets, their cities and the details of selling abroad. The draft is owned by the parent: a
 * press runs a pure function of the model on `value`, and the resulting draft goes up through
 * `onChange`. Only display state is kept here, namely which market row is open and whether the
 * full list of markets is shown. `OtherMarkets` is mounted only outside `home`, so a return to
 * `home` resets that display state, while the chosen markets stay in the draft.
 */
import Globe from 'lucide-react-native/icons/globe';
import { useState } from 'react';

import type { MetaGovernorate } from '@/core/wire/meta';
import { Choice } from '@/kit/controls/Choice';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { regions, type MarketCode } from '@/locale/markets';

import { CheckedField } from '../form/CheckedField';
import type { MarketsDraft } from '../marketsDraft';
import { LOCAL_ONLY_CATS, MARKET_LIMIT, type VisibilityMode } from '../visibility';
import { ModeCard } from './ModeCard';
import { offeredMarkets, targetMarkets, toggleMarket, withMode } from './model';
import { SellingAbroad } from './SellingAbroad';
import { TargetRow } from './TargetRow';

interface PublishMarketsProps {
  value: MarketsDraft;
  /** The seller's market. */
  home: MarketCode;
  /**
   * The category's slug, which is looked up in the category lists of the visibility rules.
   */
  cat: string;
  /** True for a verified business account. */
  isBusiness: boolean;
  /**
   * Source of the Egyptian cities; the cities of other markets don't come from here.
   */
  govs: readonly MetaGovernorate[];
  onChange: (markets: MarketsDraft) => void;
}

/** Chooses the markets in which a listing is shown. */
export function PublishMarkets(props: PublishMarketsProps) {
  const { value, home, cat, onChange } = props;
  const localOnly = LOCAL_ONLY_CATS.includes(cat);
  const { name } = regions[home];
  // A press goes through `withMode` instead of setting `mode` alone, because the item's market
  // depends on the mode. With home EG, SA chosen and the item in EG, pressing `abroad` moves the
  // item to SA.
  const cardProps = (mode: VisibilityMode) => ({
    selected: value.mode === mode,
    onPress: () => onChange(withMode(value, mode, home)),
  });
  return (
    <Box style={styles.box}>
      <Box style={styles.heading}>
        <Icon of={Globe} size={20} color={colors.navy} />
        <Text weight="bold" size={16}>
          أين يظهر إعلانك؟
        </Text>
      </Box>
      <Box accessibilityRole="radiogroup" style={styles.modes}>
        <ModeCard
          title={`في ${name} فقط`}
          note={`الإعلان يظهر لمستخدمي ${name}.`}
          {...cardProps('home')}
        />
        <ModeCard
          title={`في ${name} ودول أخرى`}
          note={`يظهر لمستخدمي ${name} وللدول التي تختارها. إعلان واحد، ولكل دولة سعرها.`}
          disabled={localOnly}
          {...cardProps('plus')}
        />
        <ModeCard
          title="في دولة أخرى فقط"
          note={`مثل عقار أو سيارة هناك، أو سلعة تبيعها لمشترين في دولة أخرى وأنت في ${name}.`}
          disabled={localOnly}
          {...cardProps('abroad')}
        />
      </Box>
      {localOnly ? (
        <Text size={12} color={colors.ink2}>
          هذا القسم يُعلن فيه داخل دولتك فقط.
        </Text>
      ) : null}
      {value.mode === 'home' ? null : <OtherMarkets {...props} />}
    </Box>
  );
}

function OtherMarkets({ value, home, cat, isBusiness, govs, onChange }: PublishMarketsProps) {
  // One row is open at a time, since this holds a single market. Null means that all rows are
  // closed.
  const [openMarket, setOpenMarket] = useState<MarketCode | null>(null);
  const [showsAll, setShowsAll] = useState(false);
  const limit = isBusiness ? MARKET_LIMIT.business : MARKET_LIMIT.individual;
  // These are the markets before a press is handled, which is how `toggle` tells an added market
  // from a removed one.
  const chosenMarkets = targetMarkets(value);

  function toggle(market: MarketCode) {
    // Removing a market works at the limit, too, because `toggleMarket` checks whether the market
    // is chosen before it checks the limit.
    const next = toggleMarket(value, market, home, limit);
    // At the limit nothing changes.
    if (next === value) return;
    // An added market opens its row at once, so that the seller sees the choice of cities. A
    // removed one leaves the open row as it was.
    if (!chosenMarkets.includes(market)) setOpenMarket(market);
    onChange(next);
  }

  // A chosen market stays among the offered ones even if it isn't suggested; otherwise it would
  // have no chip with which to remove it.
  return (
    <>
      <CheckedField field="targets">
        <Text weight="bold">{`اختر الدول (حتى ${limit})`}</Text>
        <Box style={styles.chips}>
          {offeredMarkets(home, chosenMarkets, showsAll).map((market) => (
            <Choice
              key={market}
              label={regions[market].name}
              selected={chosenMarkets.includes(market)}
              onPress={() => toggle(market)}
            />
          ))}
          {showsAll ? null : (
            <Choice label="كل الدول العربية" selected={false} onPress={() => setShowsAll(true)} />
          )}
        </Box>
      </CheckedField>
      {chosenMarkets.length >= limit ? (
        <Text size={12} color={colors.ink2}>
          {isBusiness
            ? `وصلت إلى الحد (${limit} دول).`
            : `وصلت إلى الحد (${limit} دول). الحسابات التجارية الموثّقة حتى ${MARKET_LIMIT.business}.`}
        </Text>
      ) : null}
      {value.targets.map((target) => (
        <TargetRow
          key={target.country}
          draft={value}
          target={target}
          govs={govs}
          open={openMarket === target.country}
          onToggle={() => setOpenMarket(openMarket === target.country ? null : target.country)}
          onChange={onChange}
        />
      ))}
      {chosenMarkets.length ? (
        <SellingAbroad value={value} home={home} cat={cat} onChange={onChange} />
      ) : null}
    </>
  );
}

const styles = {
  box: { ...ui.box, backgroundColor: colors.card },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  modes: { gap: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
} as const;
