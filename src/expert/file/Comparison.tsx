/*
 * Lays out a file's candidates as cards in a horizontal strip, with a button to add one more and a
 * switch that hides the fields on which they agree. `Comparison` chooses the list of fields once
 * and hands the same list to each card, so that the rows can be compared across cards. A card
 * works out its total, its budget verdict and its calculator results at each render, and stores
 * none of them. Removal goes through `changeFile`; the card disappears once the parent passes a
 * record without that candidate.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ExpertCandidate, ExpertRecord } from '@/core/wire/specialists/expert';
import { HorizontalScroll } from '@/kit/content/HorizontalScroll';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Choice } from '@/kit/controls/Choice';
import { card } from '@/kit/controls/menu';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { calculateExpert, totalCandidate } from '../calculators';
import { isCompared } from '../forms';
import { differingFields, isAffordable, priceIn } from '../model';
import { MAX_CANDIDATES } from '../rules';
import type { ExpertField, ExpertSector } from '../sectors/notation';
import type { ChangeFile } from './changeFile';
import { CalculatorResults, FieldValues } from './valuesAndResults';

interface ComparisonProps {
  file: ExpertRecord;
  sector: ExpertSector;
  listingId?: string;
  changeFile: ChangeFile;
  /**
   * Must be asked with the same key that was given to `changeFile`, such as `remove 12`, or the
   * button wouldn't show that it is waiting.
   */
  busyWith: (key: string) => boolean;
  onAdd: (listingId?: string) => void;
}

/** The choices side by side, each with its total cost. */
export function Comparison({
  file,
  sector,
  listingId,
  changeFile,
  busyWith,
  onAdd,
}: ComparisonProps) {
  // Belongs to this view alone: it isn't saved in the file, and starts as false on each mount.
  const [onlyDifferent, setOnlyDifferent] = useState(false);
  const { candidates } = file;
  // The listing from which the user came is offered only while it isn't compared yet. With listing
  // '7' and a candidate whose `listing` is 7, this is undefined, so the button takes its general
  // title and `onAdd` gets no id.
  const newListingId = listingId && !isCompared(file, listingId) ? listingId : undefined;
  // A missing value counts as an empty text: if one candidate has an area of '145' and another has
  // none, the area stays in the list; if both have '145', it is left out.
  const fields = onlyDifferent ? differingFields(sector.fields, candidates) : sector.fields;
  return (
    <>
      <Box style={styles.intro}>
        <SectionTitle title="مقارنة الاختيارات" />
        <Text size={13} color={colors.ink2}>
          التكلفة تشمل السعر والشحن والرسوم المدخلة فقط؛ الفراغ يعني أن التكلفة غير معلومة.
        </Text>
      </Box>
      {candidates.length < MAX_CANDIDATES ? (
        <Button
          title={newListingId ? 'إضافة الإعلان إلى المقارنة' : 'إضافة اختيار للمقارنة'}
          onPress={() => onAdd(newListingId)}
        />
      ) : null}
      {candidates.length > 1 ? (
        <Box style={styles.switch}>
          <Choice
            label="إظهار الاختلافات فقط"
            selected={onlyDifferent}
            onPress={() => setOnlyDifferent(!onlyDifferent)}
          />
        </Box>
      ) : null}
      {candidates.length ? (
        <HorizontalScroll gap={12}>
          {candidates.map((candidate) => (
            <Candidate
              key={candidate.id}
              file={file}
              candidate={candidate}
              fields={fields}
              busy={busyWith(`remove ${candidate.id}`)}
              onRemove={() =>
                void changeFile(
                  'expert.candidate.remove',
                  { candidate: candidate.id },
                  `remove ${candidate.id}`,
                )
              }
            />
          ))}
        </HorizontalScroll>
      ) : null}
    </>
  );
}

interface CandidateProps {
  file: ExpertRecord;
  candidate: ExpertCandidate;
  fields: readonly ExpertField[];
  busy: boolean;
  onRemove: () => void;
}

function Candidate({ file, candidate, fields, busy, onRemove }: CandidateProps) {
  const router = useRouter();
  const { title, source, listing: listingId, price, shipping, fees, values, note } = candidate;
  const costText = (amount: number | undefined) => priceIn(file.currency, amount);
  // Has three outcomes: undefined means that the budget or the total is unknown, and then no
  // verdict is shown. A plain test for falsy would call such a candidate too expensive.
  const affordable = isAffordable(file, candidate);
  // The calculator takes its inputs as texts by key, so the two amounts join the sector's values
  // as texts and win over fields with the same keys. A shipping cost of 0 becomes '0', while an
  // unknown one becomes '' and not 'undefined'.
  const inputs = { ...values, shipping: String(shipping ?? ''), fees: String(fees ?? '') };
  return (
    <Box style={styles.card}>
      <Text userContent weight="bold" size={16}>
        {title}
      </Text>
      <Text size={13} color={colors.ink2}>
        {source === 'listing' ? 'سعر محفوظ من الإعلان وقت الإضافة' : 'إدخال يدوي'}
      </Text>
      <Text weight="bold" size={22} color={colors.navy}>
        {costText(totalCandidate(candidate))}
      </Text>
      <Text size={13} color={colors.ink2}>
        {`السعر ${costText(price)} · الشحن ${costText(shipping)} · الرسوم ${costText(fees)}`}
      </Text>
      {affordable === undefined ? null : (
        <Text weight="medium" size={14} color={affordable ? colors.ok : colors.red}>
          {affordable ? 'داخل الميزانية للتكاليف المدخلة' : 'أعلى من الميزانية'}
        </Text>
      )}
      <FieldValues fields={fields} values={values} blankText="غير معلوم" />
      <CalculatorResults lines={calculateExpert(file.sector, inputs, price)} />
      {note ? <Text userContent>{note}</Text> : null}
      <ItemNameContext value={title}>
        <Box style={styles.actions}>
          {listingId === undefined ? null : (
            <Button
              outline
              title="فتح الإعلان"
              onPress={() => router.push(`/listing/${listingId}`)}
            />
          )}
          <SmallButtons>
            <SmallButton danger title="إزالة من المقارنة" busy={busy} onPress={onRemove} />
          </SmallButtons>
        </Box>
      </ItemNameContext>
    </Box>
  );
}

const styles = {
  intro: { gap: 4 },
  switch: { alignItems: 'flex-start' },
  card: { ...card, width: 270, padding: 16, gap: 8 },
  // Keeps the buttons of all cards on one line, at the bottom.
  actions: { flex: 1, justifyContent: 'flex-end', gap: 8, paddingTop: 6 },
} as const;
