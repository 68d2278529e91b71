/*
 * Shows one decision file on a single screen and sends the changes made there. What is drawn comes
 * from the props, without a copy, so a change is seen when the parent passes newer data. The
 * stage, the checks, the deletion and the changes made in `Comparison` and `Sharing` all pass
 * through `changeFile`, which adds the file's id and revision. Editing and adding go to the parent
 * through callbacks instead. An error of the live document appears in the footer, with a button
 * that reloads the data.
 */
import { useRouter, type Href } from 'expo-router';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { ExpertRecord, ExpertShare } from '@/core/wire/specialists/expert';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Feedback } from '@/kit/data/states';
import type { LiveDocument } from '@/kit/data/useDocument';
import { confirm } from '@/kit/frames/Alert';
import { ScreenBody } from '@/kit/frames/Screen';
import { useBackButton } from '@/kit/frames/useBackButton';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';
import { say } from '@/locale/say';

import { calculateExpert } from '../calculators';
import { Cover, COVER_TEXT_COLOR } from '../Cover';
import { countTicked, priceIn, stageName } from '../model';
import type { ExpertSector } from '../sectors/notation';
import { idAndRevision, type ChangeFile } from './changeFile';
import { CheckLine } from './CheckLine';
import { Comparison } from './Comparison';
import { Sharing } from './Sharing';
import { CalculatorResults, FieldValues } from './valuesAndResults';

interface FileViewProps {
  file: ExpertRecord;
  sector: ExpertSector;
  /**
   * May include shares of other files or owners; `Sharing` picks out those that belong here.
   */
  shares: readonly ExpertShare[];
  /** The id of the listing from which the user came. */
  listingId?: string;
  specialists: LiveDocument<SpecialistsState>;
  onEdit: () => void;
  onAdd: (listingId?: string) => void;
  onClose: () => void;
}

/** An open decision file, with its stage, requirements, checks and choices. */
export function FileView(props: FileViewProps) {
  const { file, sector, shares, listingId, specialists, onEdit, onAdd, onClose } = props;
  const { act, run, busyWith, error, document } = specialists;
  const router = useRouter();
  useBackButton(onClose);

  // The body is built from the newest state that `act` hands over, not from the `file` of this
  // render, because a stale revision is refused. `key` names the button that waits and falls back
  // to the action's name: ticking item 2 uses 'check 2', deleting uses 'expert.delete'. `fields`
  // is spread last, so an `id` or `revision` in it would replace the right one.
  const changeFile: ChangeFile = (action, fields = {}, key = action) =>
    act(action, (newest) => ({ ...idAndRevision(newest, file.id), ...fields }), { key });

  async function remove() {
    const isSure = await confirm(
      say('حذف الملف', 'Delete comparison'),
      'سيُحذف ملف القرار واختياراته وملاحظاته.',
      {
        action: 'حذف',
        danger: true,
      },
    );
    // If the user declines, nothing is sent. If the deletion fails with false, the file stays
    // open, so that the error in the footer can be seen.
    if (isSure && (await changeFile('expert.delete'))) onClose();
  }

  // The log at the end takes the last eight entries and reverses them, as the record keeps the
  // oldest first. A time such as '2026-03-01T10:00:00.000Z' is cut to 16 characters and shown as
  // '2026-03-01 10:00 UTC'.
  return (
    <ScreenBody
      footer={
        error ? (
          <>
            <Feedback error={error} />
            <Button outline title="تحديث البيانات" onPress={() => void run(document.reload)} />
          </>
        ) : null
      }
    >
      <Cover>
        <Text color={COVER_TEXT_COLOR}>{sector.name}</Text>
        <Text weight="bold" size={26} color={COVER_TEXT_COLOR}>
          {stageName(sector, file.stage)}
        </Text>
        <Text color={COVER_TEXT_COLOR}>
          {`${countTicked(file)} / ${sector.checks.length} بنود فحص · ${file.candidates.length} / 4 اختيارات`}
        </Text>
        <Text color={COVER_TEXT_COLOR}>{`ميزانية: ${priceIn(file.currency, file.budget)}`}</Text>
      </Cover>
      <Choices
        oneLine
        toEdges
        value={file.stage}
        items={sector.stages.map((_, value) => ({ value, label: stageName(sector, value) }))}
        onChange={(stage) => void changeFile('expert.stage', { stage })}
      />
      <Button outline title="تعديل المتطلبات والملاحظات" onPress={onEdit} />
      <Section title="متطلباتك">
        <FieldValues fields={sector.fields} values={file.values} blankText="غير محدد" />
        {file.note ? <Text userContent>{file.note}</Text> : null}
        <CalculatorResults lines={calculateExpert(file.sector, file.values)} />
      </Section>
      <Section title="قائمة الفحص الخاصة بك">
        <Text size={13} color={colors.ink2}>
          تسجيلك للبنود لا يمثل اعتمادًا أو فحصًا من تافريو.
        </Text>
        <Box>
          {sector.checks.map((label, index) => {
            // The position of an item in `sector.checks`, as text, is its key in the record.
            // Moving or inserting an item would therefore attach saved ticks to other labels.
            const key = String(index);
            // An item that was never touched has no entry and counts as open.
            const checked = file.checks[key] ?? false;
            // A press sends the opposite of what this render shows. The busy key contains the
            // item's own number, so the other lines show no spinner meanwhile.
            return (
              <CheckLine
                key={key}
                label={label}
                checked={checked}
                busy={busyWith(`check ${key}`)}
                onPress={() =>
                  void changeFile('expert.check', { key, checked: !checked }, `check ${key}`)
                }
              />
            );
          })}
        </Box>
      </Section>
      <Comparison
        file={file}
        sector={sector}
        listingId={listingId}
        changeFile={changeFile}
        busyWith={busyWith}
        onAdd={onAdd}
      />
      {sector.links.length ? (
        <SmallButtons>
          {sector.links.map(({ label, route }) => (
            <SmallButton
              key={route}
              opensPage
              title={label}
              onPress={() => router.push(route as Href)}
            />
          ))}
        </SmallButtons>
      ) : null}
      <Section title="سجل المراحل">
        {file.history
          .slice(-8)
          .toReversed()
          .map(({ at, stage }, row) => (
            <Text key={row} userContent size={13} color={colors.ink2}>
              {`${stageName(sector, stage)} · ${ltr(`${at.slice(0, 16).replace('T', ' ')} UTC`)}`}
            </Text>
          ))}
      </Section>
      <Sharing file={file} shares={shares} changeFile={changeFile} busyWith={busyWith} />
      <SmallButtons>
        <SmallButton
          danger
          title="حذف هذا الملف"
          busy={busyWith('expert.delete')}
          onPress={() => void remove()}
        />
      </SmallButtons>
    </ScreenBody>
  );
}
