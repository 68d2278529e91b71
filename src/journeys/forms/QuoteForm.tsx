/*
 * Lets a provider write or revise the quote for a request. All that is typed goes into a draft
 * kept by the screen, under a name with the request's id, so it outlives the form. Sending checks
 * the lines, posts the draft with the request's revision, and forgets it only on success.
 */
import { useState } from 'react';

import { money } from '@/core/amounts';
import type { JourneyRequest } from '@/core/wire/specialists/journeys';
import { Button } from '@/kit/controls/Button';
import { LabelledPicker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { useStillOpen } from '@/kit/forms/useStillOpen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { TRADE_CURRENCY_ITEMS } from '@/locale/markets';
import { translate } from '@/locale/translate';

import { isoOf, tomorrowAt } from '../moments';
import { MAX_LINES, readLines, totalOf, type TypedLine } from '../quote';
import { settingsOf } from '../useJourneys';
import { FormBody } from './FormBody';
import { MomentFields } from './MomentFields';
import { QuoteLine } from './QuoteLine';
import type { JourneyFormProps } from './RequestForm';
import { useDraft, type DraftsState } from './useDraft';

export function QuoteForm({
  state,
  journeys,
  request,
  drafts,
  onClose,
}: JourneyFormProps & { request: JourneyRequest; drafts: DraftsState }) {
  const { id, revision, quote, quantity, listing } = request;
  const { act, busy, busyWith } = journeys;
  // The starting values come from the earlier quote, then from the listing's service settings,
  // then from defaults. The expiry starts at tomorrow 09:00 even when there is an earlier quote.
  const { draft, write, forget } = useDraft(drafts, `quote ${id}`, () => ({
    lines: quote?.lines.map(typedLine) ?? [firstLine(quantity)],
    currency: quote?.currency ?? 'EGP',
    terms: quote?.terms ?? settingsOf(state, listing)?.terms ?? '',
    warranty: quote?.warranty ?? '',
    expires: tomorrowAt('09:00'),
  }));
  const { lines, currency, terms, warranty, expires } = draft;
  /** Each line keeps its key. With its position as key, a second quick press on "remove" could hit its neighbour. */
  const [keys, setKeys] = useState(() => lines.map((_line, index) => index));

  function add() {
    // One above the highest key is always free: after removing the middle of 0, 1, 2, the next key
    // is 3, while the length would give 2 again. This needs at least one line, which is why the
    // last one can't be removed.
    setKeys([...keys, Math.max(...keys) + 1]);
    write({ lines: [...lines, { label: '', quantity: '1', unitPrice: '' }] });
  }

  // Keys and lines are matched by position, so both lists must drop the same index.
  function remove(removedIndex: number) {
    setKeys(keys.filter((_key, index) => index !== removedIndex));
    write({ lines: lines.filter((_line, index) => index !== removedIndex) });
  }

  const isOpen = useStillOpen();
  async function send() {
    // The body is built inside the callback, so an error from readLines arises within `act`,
    // before there is a body to send.
    const isSent = await act('quote', () => {
      // Throws if an amount could be read in two ways. The server gets all other amounts as typed.
      readLines(lines);
      // `expires` has to follow the draft, to replace the typed day and clock with an ISO time.
      return { id, revision, ...draft, expires: isoOf(expires) };
    });
    // After a failure the draft and the form stay, so the user can correct and resend.
    if (!isSent) return;
    forget();
    // The user may have left during the sending; closing then could shut another form that was
    // opened since.
    if (isOpen()) onClose();
  }

  return (
    <FormBody
      action="إرسال العرض للمراجعة"
      busy={busyWith('quote')}
      disabled={busy}
      onSend={() => void send()}
      onClose={onClose}
    >
      <Text color={colors.ink2}>
        اذكر كل تكلفة في بند مستقل؛ يراجع العميل السعر والشروط قبل القبول.
      </Text>
      <LabelledPicker
        label="العملة"
        value={currency}
        items={TRADE_CURRENCY_ITEMS}
        onChange={(next) => write({ currency: next })}
      />
      {lines.map((line, index) => (
        <QuoteLine
          key={keys[index]}
          line={line}
          onChange={(newLine) =>
            write({ lines: lines.map((line, i) => (i === index ? newLine : line)) })
          }
          onRemove={lines.length > 1 ? () => remove(index) : undefined}
        />
      ))}
      {lines.length < MAX_LINES ? (
        <Button outline title="إضافة تكلفة أو خدمة" onPress={add} />
      ) : null}
      <Total lines={lines} currency={currency} />
      <Field
        multiline
        label="المشمول والمستثنى وشروط الإلغاء والتسليم"
        maxLength={2000}
        value={terms}
        onChangeText={(text) => write({ terms: text })}
      />
      <Field
        label="الضمان إن وجد"
        maxLength={500}
        value={warranty}
        onChangeText={(text) => write({ warranty: text })}
      />
      <MomentFields
        label="انتهاء صلاحية العرض"
        value={expires}
        onChange={(next) => write({ expires: next })}
      />
    </FormBody>
  );
}

/** The total that the client will see. It is hidden until all lines are valid. */
function Total({ lines, currency }: { lines: readonly TypedLine[]; currency: string }) {
  // Half-typed lines are normal here, so an error from readLines just means that there is no total
  // yet.
  let total: number;
  try {
    total = totalOf(readLines(lines));
  } catch {
    return null;
  }
  return <Text weight="bold" size={18}>{`الإجمالي: ${money(total, currency)}`}</Text>;
}

/**
 * Turns a stored line back into editable texts. Stored prices are in hundredths: 150000 becomes
 * "1500", and 1250 becomes "12.5".
 */
const typedLine = ({
  label,
  quantity,
  unitPrice,
}: {
  label: string;
  quantity: number;
  unitPrice: number;
}) => ({
  label,
  quantity: String(quantity),
  unitPrice: String(unitPrice / 100),
});

/**
 * The label is translated here because it becomes draft text that the provider can edit and that
 * is sent with the quote.
 */
const firstLine = (quantity: number): TypedLine => ({
  label: translate('الخدمة والمواد المشمولة'),
  quantity: String(quantity),
  unitPrice: '',
});
