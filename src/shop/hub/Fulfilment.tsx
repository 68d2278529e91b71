/*
 * Shows what a seller has in the warehouse and on the way there, and sends a request to deliver
 * more. The rows are drawn straight from the overview, and an offer's id is turned into its title
 * through `offers`. The form keeps its three inputs in local state and builds the command from
 * them on each render. `CommandButton` sends that command through the shared `commands`.
 */
import { useState } from 'react';

import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { Section } from '@/kit/content/Section';
import { Picker } from '@/kit/controls/Picker';
import { AmountField } from '@/kit/forms/AmountField';
import { Field } from '@/kit/forms/Field';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { readWhole } from '@/lib/digits';
import { counted } from '@/locale/counted';

import { CommandButton } from './CommandButton';
import type { Commands } from './commands';
import { Row } from './Row';

interface FulfilmentProps {
  overview: Pick<PaymentsOverview, 'offers' | 'fulfilment'>;
  commands: Commands;
}

/**
 * One delivery on its way to the warehouse, as the overview lists it.
 */
type Inbound = PaymentsOverview['fulfilment']['inbound'][number];

/** The seller's goods in Tavrio's warehouse, and the deliveries on their way there. */
export function Fulfilment({ overview: { offers, fulfilment }, commands }: FulfilmentProps) {
  const { warehouse, stock, inbound } = fulfilment;
  // The first offer is taken only at the first render, so a later change of `offers` does not move
  // the choice. Without offers the id is empty, which disables the button.
  const [offerId, setOfferId] = useState(offers[0]?.id ?? '');
  // Kept as text, so that the field can be empty while the user types.
  const [pieces, setPieces] = useState('10');
  const [note, setNote] = useState('');
  // An empty or unreadable field that gives no number counts as 0, and 0 disables the button just
  // as a missing offer does.
  const quantity = readWhole(pieces) || 0;
  // Stock may belong to an offer that is not in the list. Its row then shows the first eight
  // characters of the id.
  const titleOf = (id: string) => offers.find((item) => item.id === id)?.title ?? id.slice(0, 8);

  return (
    <Section title="يشحن من تافريو (المستودع)">
      {warehouse ? <Text color={colors.ink2}>{`عنوان التوريد: ${warehouse}`}</Text> : null}
      {stock.map(({ offer, on_hand }) => (
        <Row
          key={offer}
          title={titleOf(offer)}
          value={counted(on_hand, 'قطعة')}
          note="في المستودع"
        />
      ))}
      {inbound.map((shipment) => (
        <Row
          key={shipment.id}
          title={titleOf(shipment.offer)}
          value={String(shipment.quantity)}
          note={statusText(shipment)}
        />
      ))}
      <Picker
        label="المنتج"
        value={offerId}
        items={offers.map(({ id, title }) => ({ value: id, label: title }))}
        onChange={setOfferId}
      />
      <AmountField
        read={readWhole}
        label="الكمية المورَّدة"
        value={pieces}
        onChangeText={setPieces}
        keyboardType="number-pad"
        maxLength={6}
      />
      <Field
        label="ملاحظة للمستودع (اختياري)"
        value={note}
        onChangeText={setNote}
        maxLength={300}
      />
      <CommandButton
        title="طلب توريد للمستودع"
        commands={commands}
        command={{ action: 'fulfilment.inbound', offer: offerId, quantity, note }}
        successText="أُرسل طلب التوريد لفريق المستودع."
        disabled={!offerId || !quantity}
      />
    </Section>
  );
}

/**
 * The row's value is the announced quantity, while this note has the number received, so 10 pieces
 * may carry a note that says 8. A status other than "requested" and "received" reads as refused.
 */
function statusText({ status, received }: Inbound): string {
  if (status === 'requested') return 'بانتظار الاستلام';
  return status === 'received' ? `استُلم ${received}` : 'مرفوض';
}
