/*
 * Lists the requests for quotes, with a button above them to publish a new one. Each card gathers
 * its own quotes and offers actions by the member's role: the owner can close an open request,
 * while others can quote on it. Filled forms go out through `send`, and closing goes through
 * `act`, after a confirmation if valid quotes would be lost.
 */
import FileText from 'lucide-react-native/icons/file-text';

import { money } from '@/core/amounts';
import type { QuoteRequest } from '@/core/wire/studio/hub';
import { Card } from '@/kit/content/Card';
import { CardList } from '@/kit/content/CardList';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Empty } from '@/kit/data/states';
import { confirm } from '@/kit/frames/Alert';
import { momentText, untilText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { joined } from '@/locale/joined';

import { statusText } from '../statuses';
import { useWorkspace } from '../workspace';
import { WorkspaceNote } from '../WorkspaceNote';
import { quoteForm, requestForm } from './forms';
import { isValidQuote } from './isValidQuote';
import { QuoteBox } from './QuoteBox';

/** Requests for quotes, with the quotes of suppliers. */
export function RequestsSection() {
  const { state, open, send } = useWorkspace();
  return (
    <CardList
      items={state.hub.requests}
      keyOf={({ id }) => id}
      header={
        <>
          <WorkspaceNote />
          <Button
            title="نشر طلب شراء أو توريد أو خدمة"
            onPress={() => open(requestForm((request) => send('hub.request', request)))}
          />
        </>
      }
      empty={<Empty glyph={FileText} title="لا طلبات أسعار مفتوحة الآن." />}
    >
      {(request) => <RequestCard request={request} />}
    </CardList>
  );
}

/**
 * The two buttons at the end exclude each other, as one needs the member to be the owner and the
 * other needs the opposite. Quoting also takes a deadline after `state.now` and no valid quote of
 * the member's own. Closing has no such conditions, so the owner can still close an open request
 * after its deadline.
 */
function RequestCard({ request }: { request: QuoteRequest }) {
  const { state, myId, act, open, send, busyWith } = useWorkspace();
  const { id, owner, name, title, description, quantity, budget, currency, deadline, status } =
    request;
  const isOpen = status === 'open';
  // The hub keeps the quotes of different requests in one array, so they are matched by the
  // request's id.
  const quotes = state.hub.quotes.filter((quote) => quote.request === id);
  // A supplier can have only one valid quote for each request.
  const hasQuoted = quotes.some((quote) => quote.mine && isValidQuote(quote, state.now));

  // Asks for confirmation only if at least one quote is still valid; otherwise the request is
  // closed at once. Declining returns before anything is sent.
  async function close() {
    const losesQuotes = quotes.some((quote) => isValidQuote(quote, state.now));
    if (losesQuotes) {
      const options = { action: CLOSE, cancel: 'رجوع', danger: true };
      const isConfirmed = await confirm(CLOSE, QUOTES_LOST, options);
      if (!isConfirmed) return;
    }
    // The key has to stay the bare request id, because the close button checks `busyWith(id)`.
    await act('hub.close', { id }, { key: id });
  }

  // The quote form gets the budget to work with, and `request: id` is spread after its values so
  // that they can't point the quote at another request.
  return (
    <Card about={title}>
      <Text userContent accessibilityRole="header" weight="bold" size={17}>
        {title}
      </Text>
      <Text userContent>{description}</Text>
      <Text userContent size={13}>
        {joined([name, counted(quantity, 'وحدة'), money(budget, currency), statusText(status)])}
      </Text>
      <Text size={13} color={colors.ink2}>
        {untilText(momentText(deadline))}
      </Text>
      {quotes.map((quote) => (
        <QuoteBox key={quote.id} quote={quote} request={request} />
      ))}
      {isOpen && owner === myId ? (
        <SmallButtons>
          <SmallButton danger title={CLOSE} busy={busyWith(id)} onPress={() => void close()} />
        </SmallButtons>
      ) : null}
      {isOpen && owner !== myId && deadline > state.now && !hasQuoted ? (
        <Button
          title="تقديم عرض سعر"
          onPress={() =>
            open(quoteForm(budget, (quote) => send('hub.quote', { ...quote, request: id })))
          }
        />
      ) : null}
    </Card>
  );
}

/**
 * Used for the button, the dialog and its confirming action, so that all three read the same.
 */
const CLOSE = 'إغلاق استقبال العروض';
const QUOTES_LOST = 'لن تستطيع بعدها قبول أي من العروض التي وصلتك.';
