/*
 * Shows a quote with its stages and lets the owner of the request accept it. Accepting opens
 * `awardForm` with the same summary and stage lines as the box, then sends 'hub.award' with the
 * ids of the request and the quote and the consent given in the form.
 */
import { money } from '@/core/amounts';
import type { QuoteRequest, SupplierQuote } from '@/core/wire/studio/hub';
import { Button } from '@/kit/controls/Button';
import { momentText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { joined } from '@/locale/joined';

import { TintedBox } from '../../TintedBox';
import { statusText } from '../statuses';
import { useWorkspace } from '../workspace';
import { awardForm } from './forms';
import { isValidQuote } from './isValidQuote';

interface QuoteBoxProps {
  quote: SupplierQuote;
  /**
   * Supplies the currency of the quote's amounts, as well as the owner and status that decide on
   * acceptance.
   */
  request: QuoteRequest;
}

/** A supplier's quote. The owner of the request can accept it while it is valid. */
export function QuoteBox({ quote, request }: QuoteBoxProps) {
  const { state, myId, open, send } = useWorkspace();
  const { id, name, total, days, details, expires, status, stages } = quote;
  const { currency } = request;
  // Validity is judged at `state.now`, the time held in the workspace state, not at a time read
  // from the device here.
  const canAccept =
    request.owner === myId && request.status === 'open' && isValidQuote(quote, state.now);
  const summary = joined([name, money(total, currency)]);
  // Built once for both the box and the form, so the owner confirms the very lines on display. A
  // quote with two stages gives the form three lines: the summary and one for each stage.
  const stageTexts = stages.map(({ title, amount }) =>
    joined([title, money(amount, currency)], ': '),
  );
  return (
    <TintedBox>
      <Text userContent weight="bold">
        {summary}
      </Text>
      <Text userContent>{joined([counted(days, 'يوم'), details])}</Text>
      <Text size={13} color={colors.ink2}>
        {joined([`صالح حتى ${momentText(expires)}`, statusText(status)])}
      </Text>
      {stageTexts.map((stageText, index) => (
        <Text key={index} userContent size={13}>
          {stageText}
        </Text>
      ))}
      {canAccept ? (
        <Button
          title="مراجعة وقبول العرض"
          onPress={() =>
            open(
              awardForm([summary, ...stageTexts].join('\n'), (consent) =>
                send('hub.award', { request: request.id, quote: id, consent }),
              ),
            )
          }
        />
      ) : null}
    </TintedBox>
  );
}
