import SearchX from 'lucide-react-native/icons/search-x';
import { useState } from 'react';

import { SmallButton } from '@/kit/controls/SmallButton';
import { Empty } from '@/kit/data/states';
import { FormSheet } from '@/kit/forms/FormSheet';

import { CardList } from '../CardList';
import { LinkRow } from '../LinkRow';
import { useSearchWords, WordFilters } from '../WordFilters';
import { useKeptState, useSpecialistWorkspace } from '../workspace';
import { JobCard } from './JobCard';
import { filterCount, JOB_FILTERS, jobSuits, NO_FILTERS } from './model';

export function JobsSection() {
  const { state, listing } = useSpecialistWorkspace();
  const words = useSearchWords();
  const [filters, setFilters] = useKeptState('jobFilters', NO_FILTERS);
  const [open, setOpen] = useState(false);
  const settings = new Map(state.jobs.map((job) => [job.listing, job]));
  const jobs = state.listings.filter(
    (job) =>
      job.category === 'jobs' &&
      (listing === undefined || job.id === listing) &&
      jobSuits(job, settings.get(job.id), words, filters),
  );
  const filterTotal = filterCount(filters);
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
                title={filterTotal ? `الفلاتر (${filterTotal})` : 'الفلاتر'}
                onPress={() => setOpen(true)}
              />
              {filterTotal ? (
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
