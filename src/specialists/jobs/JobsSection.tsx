/*
 * Lists the job listings that pass the search words and the filters, each joined to its settings
 * by listing id. The filter sheet sits beside the list and hands its result straight to the filter
 * state, which renders the list anew. The header shows how many filters are active and offers to
 * clear them.
 */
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
  const { state, listing: listingId } = useSpecialistWorkspace();
  const words = useSearchWords();
  // The filters live in the workspace's kept state under their own key, while the sheet's open
  // flag is plain local state and starts closed with each mount.
  const [filters, setFilters] = useKeptState('jobFilters', NO_FILTERS);
  const [open, setOpen] = useState(false);
  const settingsByListing = new Map(state.jobs.map((job) => [job.listing, job]));
  // A listing named in the workspace narrows the list to that one, but the words and filters still
  // apply to it and can leave the list empty. Listings without settings reach jobSuits with
  // undefined.
  const jobListings = state.listings.filter(
    (listing) =>
      listing.category === 'jobs' &&
      (listingId === undefined || listing.id === listingId) &&
      jobSuits(listing, settingsByListing.get(listing.id), words, filters),
  );
  // A count of 0 is falsy, so the button then shows its plain title and the one that clears the
  // filters is left out; with two active, the title ends in "(2)".
  const filterTotal = filterCount(filters);
  return (
    <>
      <CardList
        items={jobListings}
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
        {(listing) => <JobCard listing={listing} job={settingsByListing.get(listing.id)} />}
      </CardList>
      <FormSheet
        visible={open}
        onClose={() => setOpen(false)}
        title="فلاتر الوظائف"
        fields={JOB_FILTERS}
        initial={filters}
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
