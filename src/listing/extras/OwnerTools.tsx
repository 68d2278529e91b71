/*
 * Holds the card in which an owner changes how a listing is sold. Opening it loads the options
 * once, and the tools draw themselves from that shared state. A tool saves by passing a function
 * that builds the request body. The server's reply then replaces the state for the whole card, so
 * starting an auction, for example, also hides the price drop tool.
 */
import { useFocusEffect } from 'expo-router';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { Fragment, useCallback, useState, type ReactNode } from 'react';

import { Cl } from '@/core/listingApi';
import { readSaleOptions, type ListingOptionsView } from '@/core/wire/saleOptions';
import { card, Chevron } from '@/kit/controls/menu';
import { notifyError } from '@/kit/data/errors';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Icon } from '@/kit/look/Icon';
import { Box, Locked, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { currencyLabel } from '@/locale/markets';
import { translate } from '@/locale/translate';
import { optionRules } from '@/publish/optionRules';

import { AuctionTool } from './AuctionTool';
import { PriceDropTool } from './PriceDropTool';
import { SellingChoices } from './SellingChoices';
import type { ToolProps } from './toolProps';

interface OwnerToolsProps {
  id: number;
  currency: string;
}

/** The owner's settings for how a listing is sold. */
export function OwnerTools(props: OwnerToolsProps) {
  // Resets the tools when the owner comes back: on another page, they may have edited the listing.
  const [visit, setVisit] = useState(0);
  // The inner function is the cleanup, which runs when the screen loses focus. useCallback keeps
  // the effect the same between renders. Without it, each render would run the cleanup, raise the
  // number and cause the next render.
  useFocusEffect(useCallback(() => () => setVisit((visit) => visit + 1), []));
  // A new key makes React drop the old Tools with its loaded options, typed texts and open state.
  return <Tools key={visit} {...props} />;
}

function Tools({ id, currency }: OwnerToolsProps) {
  const [open, setOpen] = useState(false);
  // Null until loaded. It is then replaced as a whole by the reply to each save.
  const [sale, setSale] = useState<ListingOptionsView | null>(null);
  const { run, busy, notice } = useAction({ alerts: true });
  // The tool that saved last. The action's notice is shared, and this decides which tool it is
  // shown under.
  const [usedTool, setUsedTool] = useState<Tool>();

  // Here open still has its value from before the press, so the check means that the card is
  // closing or the options are already there. After a failed load, sale is still null, and opening
  // the card again makes another attempt.
  function toggle() {
    setOpen(!open);
    if (open || sale) return;
    Cl.options(id).then(readSaleOptions).then(setSale).catch(notifyError);
  }

  // Stays null while there are no options, which also serves as the sign that the card is still
  // loading.
  const toolProps = sale && {
    sale,
    rules: optionRules(sale.cat, sale.sub),
    currencySign: translate(currencyLabel(currency)),
    busy,
  };

  // Calls body inside the action, so an amount that can't be read is reported in the same way as a
  // failed request, and no request is made.
  function save(tool: Tool, body: () => object, successText: string) {
    // React calls a function given to a state setter as an updater. The wrapper makes it store the
    // tool instead of running it.
    setUsedTool(() => tool);
    void run(async () => setSale(readSaleOptions(await Cl.setOptions(id, body()))), successText);
  }

  return (
    <Box style={[card, styles.card]}>
      <Tap expanded={open} onPress={toggle} style={styles.header}>
        <Icon of={SlidersHorizontal} size={20} color={colors.navy} />
        <Text weight="bold" style={styles.title}>
          أدوات البيع: البدل والتسليم والمزاد والخفض التلقائي
        </Text>
        {open ? (
          <Text size={13} color={colors.ink2}>
            إخفاء
          </Text>
        ) : (
          <Chevron />
        )}
      </Tap>
      {open && !toolProps ? <Text color={colors.ink2}>جارٍ التحميل…</Text> : null}
      {open && toolProps ? (
        <Locked while={busy}>
          {TOOLS.map((Tool, index) => (
            <Fragment key={index}>
              <Tool {...toolProps} save={(body, successText) => save(Tool, body, successText)} />
              {usedTool === Tool ? <Feedback notice={notice} /> : null}
            </Fragment>
          ))}
        </Locked>
      ) : null}
    </Box>
  );
}

/**
 * A tool is a component that gets its data and its way to save from the card.
 */
type Tool = (props: ToolProps) => ReactNode;

/**
 * Sets the order on screen. The list never changes, so indexes will do as keys, and the components
 * can be compared with usedTool by identity.
 */
const TOOLS: readonly Tool[] = [SellingChoices, AuctionTool, PriceDropTool];

const styles = {
  card: { paddingHorizontal: 16, paddingVertical: 10, gap: 14 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
} as const;
