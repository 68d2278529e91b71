/*
 * Looks up salary statistics by job title and city. The inputs are state, but the request reads
 * the `query` ref, which `load` fills just before it reloads. Typing or picking a city therefore
 * requests nothing until the button or the keyboard's search key is pressed.
 */
import { useRef, useState } from 'react';

import { egp } from '@/core/amounts';
import { useSession } from '@/core/SessionProvider';
import { vtGet } from '@/core/topics';
import { readSalaries, type SalaryReport, type SalarySample } from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { StatsBox } from '@/kit/content/StatsBox';
import { Button } from '@/kit/controls/Button';
import { Picker } from '@/kit/controls/Picker';
import { Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { Field } from '@/kit/forms/Field';
import { ScreenBody } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { say } from '@/locale/say';

import { talentCityItems } from './talentCityItems';
import { useTalentProfile } from './useTalentProfile';

/** Salary statistics from job listings. */
export function Salaries() {
  // Guests have no city picker, because the cities come with the user's profile.
  const isSignedIn = useSession((session) => session.user !== null);
  // Until the profile is there, `profile?.cities.length` is undefined, which isn't 0: signed-in
  // users already see the picker, with all of Egypt as its only item. A loaded profile without
  // cities hides it.
  const { data: profile } = useTalentProfile();
  const [title, setTitle] = useState('');
  // Null stands for all of Egypt.
  const [city, setCity] = useState<number | null>(null);
  // A ref, because `load` reloads at once, and new state would be visible only in the next render.
  const query = useRef({ title, city });
  // The result includes the title that was searched for, because the text field may change afterwards.
  const report = useResource(async () => {
    // Taken once, before the wait: `load` puts a new object into the ref, and the title must match
    // the parameters that were sent.
    const { current } = query;
    return { ...readSalaries(await vtGet('talent', 'salaries', current)), title: current.title };
  });

  // The ref has to be set before `reload`, which reads it. A title of spaces alone is trimmed to
  // an empty one, and the report is then headed as all jobs.
  function load() {
    query.current = { title: title.trim(), city };
    void report.reload();
  }

  // The button shows a running request only if a report is already there; during the first load
  // `data` is null.
  return (
    <ScreenBody>
      <Field
        label="المسمى الوظيفي (مثل: محاسب، سائق)"
        returnKeyType="search"
        value={title}
        onChangeText={setTitle}
        onSubmitEditing={load}
      />
      {isSignedIn && profile?.cities.length !== 0 ? (
        <Picker
          label="المدينة"
          value={city}
          items={[{ value: null, label: 'كل مصر' }, ...talentCityItems(profile?.cities ?? [])]}
          onChange={setCity}
        />
      ) : null}
      <Button title="عرض الرواتب" busy={report.loading && report.data !== null} onPress={load} />
      <Loaded of={report}>{(data) => <Report report={data} />}</Loaded>
    </ScreenBody>
  );
}

/**
 * The national sample is shown even when there is a local one to compare it with. Names of
 * subcategories serve as keys, so they must differ from each other.
 */
function Report({ report }: { report: SalaryReport & { title: string } }) {
  const { title, local, national, bySubcategory, note, minSample } = report;
  return (
    <>
      {local ? <Sample title="في المدينة المختارة" sample={local} /> : null}
      <Sample
        title={title ? say(`«${title}» في كل مصر`, `“${title}” across Egypt`) : 'كل الوظائف'}
        sample={national}
      />
      {bySubcategory.length ? (
        <Card gap={12}>
          <Text weight="bold">الوسيط حسب المجال</Text>
          {bySubcategory.map(({ name, stats }) => (
            <Box key={name} style={ui.between}>
              <Text style={styles.name}>{name}</Text>
              <Text weight="bold" color={colors.navy}>
                {egp(stats.median)}
              </Text>
              <Text size={12} color={colors.ink2}>
                {`(${stats.n})`}
              </Text>
            </Box>
          ))}
        </Card>
      ) : null}
      <Text size={12} color={colors.ink2}>
        {note} الحد الأدنى للعينة: {String(minSample)}.
      </Text>
    </>
  );
}

/**
 * `stats` can be missing. The text then counts `n`; otherwise `stats.n` goes first: with `n` 50
 * and `stats.n` 40 it speaks of 40 jobs.
 */
function Sample({ title, sample: { stats, n } }: { title: string; sample: SalarySample }) {
  return (
    <StatsBox
      title={title}
      stats={stats}
      sampleSize={n}
      unit="ج.م شهريًا"
      sampleText={say(
        `من ${countedAfterPreposition(stats?.n ?? n, 'وظيفة معلنة')}`,
        `Based on ${counted(stats?.n ?? n, 'وظيفة معلنة')}`,
      )}
    />
  );
}

/**
 * The name takes the free width, which keeps the median and the count together at the end of the
 * row.
 */
const styles = {
  name: { flex: 1 },
} as const;
