import SearchX from 'lucide-react-native/icons/search-x';
import { useState } from 'react';

import { SmallButton } from '@/kit/controls/SmallButton';
import { Empty } from '@/kit/data/states';
import { FormSheet } from '@/kit/forms/FormSheet';

import { CardList } from '../CardList';
import { LinkRow } from '../LinkRow';
import { useWords, WordFilters } from '../WordFilters';
import { useKept, useSpecialistWorkspace } from '../workspace';
import { JobCard } from './JobCard';
import { filterCount, JOB_FILTERS, jobSuits, NO_FILTERS } from './model';

export function JobsSection() {
  const { state, listing } = useSpecialistWorkspace();
  const words = useWords();
  const [filters, setFilters] = useKept('jobFilters', NO_FILTERS);
  const [open, setOpen] = useState(false);
  const settings = new Map(state.jobs.map((job) => [job.listing, job]));
  const jobs = state.listings.filter(
    (one) =>
      one.category === 'jobs' &&
      (listing === undefined || one.id === listing) &&
      jobSuits(one, settings.get(one.id), words, filters),
  );
  const set = filterCount(filters);
  return (
    <>
      <CardList
        items={jobs}
        keyOf={({ id }) => id}
        header={
          <>
            <WordFilters words={words} />
            <LinkRow items={LINKS}>
              <SmallButton
                title={set ? `الفلاتر (${set})` : 'الفلاتر'}
                onPress={() => setOpen(true)}
              />
              {set ? (
                <SmallButton title="مسح الفلاتر" onPress={() => setFilters(NO_FILTERS)} />
              ) : null}
            </LinkRow>
          </>
        }
        empty={<Empty glyph={SearchX} title="لا وظائف بهذه المواصفات" />}
      >
        {(job) => <JobCard listing={job} job={settings.get(job.id)} />}
      </CardList>
      <FormSheet
        visible={open}
        onClose={() => setOpen(false)}
        title="فلاتر الوظائف"
        fields={JOB_FILTERS}
        record={filters}
        action="عرض النتائج"
        save={setFilters}
      />
    </>
  );
}

const LINKS = [
  { label: 'إنشاء إعلان وظيفة', path: '/publish' },
  { label: 'ملف صاحب العمل ومزايا العمل', path: '/employer' },
  { label: 'أدوات الوظائف: متاح للعمل، المرشحون، الرواتب، الاختبارات', path: '/careers' },
];
