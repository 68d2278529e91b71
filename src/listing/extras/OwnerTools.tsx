import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { Fragment, useState, type ReactNode } from 'react';

import { Cl } from '@/core/listingApi';
import { readSaleOptions, type ListingOptionsView } from '@/core/wire/saleOptions';
import { notifyError } from '@/kit/errors';
import { Icon } from '@/kit/Icon';
import { card, Chevron } from '@/kit/menu';
import { Box, Tap } from '@/kit/primitives';
import { Feedback } from '@/kit/states';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useAction } from '@/kit/useAction';
import { currencyLabel } from '@/locale/markets';
import { translate } from '@/locale/translate';
import { optionRules } from '@/publish/optionRules';

import { AuctionTool } from './AuctionTool';
import { PriceDropTool } from './PriceDropTool';
import type { ToolProps } from './props';
import { SellingChoices } from './SellingChoices';

/** How an owner changes the way a listing is sold. */
export function OwnerTools({ id, currency }: { id: number; currency: string }) {
  const [open, setOpen] = useState(false);
  const [view, setView] = useState<ListingOptionsView | null>(null);
  const { run, busy, notice } = useAction({ alerts: true });
  const [used, setUsed] = useState<Tool>();

  function toggle() {
    setOpen(!open);
    if (open || view) return;
    Cl.options(id).then(readSaleOptions).then(setView).catch(notifyError);
  }

  const tools = view && {
    view,
    rules: optionRules(view.cat, view.sub),
    sign: translate(currencyLabel(currency)),
    busy,
  };

  function save(tool: Tool, body: () => object, done: string) {
    setUsed(() => tool);
    void run(async () => setView(readSaleOptions(await Cl.setOptions(id, body()))), done);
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
      {open && !tools ? <Text color={colors.ink2}>جارٍ التحميل…</Text> : null}
      {open && tools
        ? TOOLS.map((Tool, at) => (
            <Fragment key={at}>
              <Tool {...tools} save={(body, done) => save(Tool, body, done)} />
              {used === Tool ? <Feedback notice={notice} /> : null}
            </Fragment>
          ))
        : null}
    </Box>
  );
}

type Tool = (props: ToolProps) => ReactNode;

const TOOLS: readonly Tool[] = [SellingChoices, AuctionTool, PriceDropTool];

const styles = {
  card: { paddingHorizontal: 16, paddingVertical: 10, gap: 14 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
} as const;
