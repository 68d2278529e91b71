/*
 * Lists the shopper's sample requests and trade-ins, using one row layout for both. Samples offers
 * the step that the shopper can take in the current status and sends it through shopper.act;
 * TradeIns only displays its rows and links to the form for a new one. Each section disappears
 * when it has nothing to list.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';

import { money } from '@/core/amounts';
import type { Id } from '@/core/wire/id';
import type { ShopperProfile } from '@/core/wire/shopper';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { labelOf } from '@/lib/collections';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';

import { STATUS } from '../requestStates';
import type { Shopper } from '../useShopper';

interface SamplesProps {
  samples: ShopperProfile['samples'];
  shopper: Shopper;
}

export function Samples({ samples, shopper }: SamplesProps) {
  if (!samples.length) return null;
  // Sends the new status for one sample. The notice is chosen by the caller and shown whatever the
  // reply contains. The busy check uses the same action and id, so only the pressed row shows as
  // busy.
  const update = (id: Id, status: string, notice: string) =>
    void shopper.act('sample.update', { id, status }, () => notice);
  return (
    <Section title="طلبات العينات">
      {samples.map(({ id, title, color, status, fee }) => (
        <Request
          key={id}
          title={`${title} — ${color}`}
          notes={[labelOf(STATUS, status), fee ? `${money(fee)} عند الاستلام` : '']}
        >
          {status === 'requested' ? (
            <Button
              outline
              title="إلغاء"
              busy={shopper.busyWith('sample.update', id)}
              onPress={() => update(id, 'cancelled', 'أُلغي الطلب.')}
            />
          ) : null}
          {status === 'sent' ? (
            <Button
              outline
              title={say('وصلت', 'Mark as arrived')}
              busy={shopper.busyWith('sample.update', id)}
              onPress={() => update(id, 'delivered', 'شكرًا لتأكيدك.')}
            />
          ) : null}
        </Request>
      ))}
    </Section>
  );
}

export function TradeIns({ tradeins }: Pick<ShopperProfile, 'tradeins'>) {
  // Must stay above the early return, because React needs the same hooks to run in each render,
  // whether or not there are trade-ins.
  const router = useRouter();
  // This hides the button for a new trade-in as well, so it appears only to shoppers who already
  // have one.
  if (!tradeins.length) return null;
  return (
    <Section title="طلبات الاستبدال">
      {tradeins.map(({ id, brand, model, amount, status, note }) => (
        <Request
          key={id}
          title={`${brand} ${model}`}
          notes={[money(amount), labelOf(STATUS, status), note]}
        />
      ))}
      <Button outline title="استبدل جهازًا" onPress={() => router.push('/trade-in')} />
    </Section>
  );
}

interface RequestProps {
  title: string;
  /**
   * Entries may be empty strings: a sample without a fee passes one in place of the amount.
   */
  notes: string[];
  children?: ReactNode;
}

/**
 * The title is shown as text and also provided through context, so controls inside the row can
 * tell which item they belong to. TradeIns passes no children, and its rows end after the notes.
 */
const Request = ({ title, notes, children }: RequestProps) => (
  <ItemNameContext value={title}>
    <Box style={styles.request}>
      <Text userContent weight="medium">
        {title}
      </Text>
      <Text size={13} color={colors.ink2}>
        {joined(notes)}
      </Text>
      {children}
    </Box>
  </ItemNameContext>
);

const styles = { request: { gap: 6 } } as const;
