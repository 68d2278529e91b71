/*
 * Lets the user create job alerts and stop existing ones. The form's fields live in local state,
 * while the saved watches and the employers come from the document passed in. Saving and removing
 * both write to the server document and then call `reload`, since the list is drawn from the props
 * and not from a local copy.
 */
import { useState } from 'react';

import { saveSpecialists } from '@/core/documents';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

interface CareerWatchesProps {
  specialists: SpecialistsState;
  /**
   * Awaited inside the actions, so a button stays busy until the fresh list has arrived.
   */
  reload: () => Promise<void>;
}

/** Form and list of the user's job alerts. */
export function CareerWatches({ specialists, reload }: CareerWatchesProps) {
  const { careerWatches, employers } = specialists;
  const [keyword, setKeyword] = useState('');
  const [employer, setEmployer] = useState('');
  // Must be one of the values in `FREQUENCIES`, or no choice would match at the start.
  const [frequency, setFrequency] = useState('daily');
  const { run, busyWith } = useAction({ alerts: true });

  const save = () =>
    run('save', async () => {
      // If this fails, the keyword stays in the field for another try. After success only the
      // keyword is emptied; employer and frequency are kept for the next alert.
      await saveSpecialists('career.watch', { keyword, employer, frequency });
      setKeyword('');
      await reload();
    });

  return (
    <Card gap={14}>
      <SectionTitle title="متابعة فرص العمل" />
      <Locked while={busyWith('save')}>
        <Field label="تخصص أو مهارة" value={keyword} onChangeText={setKeyword} />
        <Picker
          label="صاحب العمل (اختياري)"
          value={employer}
          items={[
            { value: '', label: 'كل أصحاب العمل' },
            ...employers.map(({ owner, name }) => ({ value: String(owner), label: name })),
          ]}
          onChange={setEmployer}
        />
        <Choices
          label="دورية الملخص"
          value={frequency}
          items={FREQUENCIES}
          onChange={setFrequency}
        />
      </Locked>
      <Button title="حفظ تنبيه الوظائف" busy={busyWith('save')} onPress={() => void save()} />
      {careerWatches.map((watch) => {
        // Both ids are compared as strings, so 7 and '7' match. A watch without a known employer
        // gives undefined, which `filter(Boolean)` drops below: a weekly watch then reads "keyword
        // · أسبوعي".
        const name = employers.find(({ owner }) => String(owner) === String(watch.employer))?.name;
        // Any value but 'weekly' is shown as daily. Only this word goes through `translate`; the
        // keyword and the employer's name are shown as written.
        const interval = watch.frequency === 'weekly' ? 'أسبوعي' : 'يومي';
        return (
          <Box key={watch.id} style={styles.watch}>
            <Text userContent color={colors.ink2}>
              {[watch.keyword, name, translate(interval)].filter(Boolean).join(' · ')}
            </Text>
            <Button
              outline
              title="إيقاف هذا التنبيه"
              busy={busyWith(watch.id)}
              onPress={() =>
                void run(watch.id, async () => {
                  // The action is keyed by the watch's id, so the other watches' buttons don't
                  // turn busy.
                  await saveSpecialists('career.remove', { id: watch.id });
                  await reload();
                })
              }
            />
          </Box>
        );
      })}
    </Card>
  );
}

/**
 * The values are sent as the watch's `frequency`, and the list above compares with 'weekly', so a
 * renamed value must change in both places.
 */
const FREQUENCIES = [
  { value: 'daily', label: 'يومي' },
  { value: 'weekly', label: 'أسبوعي' },
];

const styles = {
  watch: { gap: 8 },
} as const;
