/*
 * Searches the CVs page by page and lists the results, each with a form to contact the candidate.
 * A submitted search loads page 1 and replaces the list, while "more" repeats the filters of that
 * search with the next page number and appends. The loaded page and its filters live in a ref,
 * apart from what is typed in the form. The screen also owns which candidate's form is open, and
 * moves on to the chat once a message is sent.
 */
import { useRouter } from 'expo-router';
import UserSearch from 'lucide-react-native/icons/user-search';
import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { vtGet } from '@/core/topics';
import { readCandidates, type CandidatePage } from '@/core/wire/talent';
import { Button } from '@/kit/controls/Button';
import { Empty, Feedback } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { ScreenBody } from '@/kit/frames/Screen';
import { useInFront } from '@/kit/frames/useInFront';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { uniqueBy } from '@/lib/collections';

import { talentCityItems } from '../talentCityItems';
import { useTalentProfile } from '../useTalentProfile';
import { CandidateBox } from './CandidateBox';

/**
 * A field may hold null, as the choice of all cities does.
 */
type Filters = Record<'title' | 'skills' | 'city' | 'experience', string | number | null>;

/** Lets employers search for people who are open to work. */
export function CandidateSearch() {
  const router = useRouter();
  const isInFront = useInFront();
  const { data: profile } = useTalentProfile();
  const form = useForm(
    [
      { key: 'title', label: 'المسمى' },
      { key: 'skills', label: 'المهارات (افصل بفاصلة)' },
      {
        key: 'city',
        label: 'المدينة',
        kind: 'choice',
        items: [{ value: null, label: 'كل المدن' }, ...talentCityItems(profile?.cities ?? [])],
      },
      { key: 'experience', label: 'أقل سنوات خبرة', kind: 'decimal' },
    ],
    {},
    { alerts: false },
  );
  const [results, setResults] = useState<CandidatePage>();
  // One id instead of a flag for each card, so opening one form closes the other.
  const [contactedId, setContactedId] = useState<number>();
  const [notice, setNotice] = useState('');
  const scrollView = useRef<ScrollView>(null);
  const resultsTop = useRef(0);
  // Counts finished searches. A counter changes even when the same search is repeated, so the
  // effect below runs each time.
  const [searchCount, setSearchCount] = useState(0);
  useEffect(() => {
    // Zero means that nothing has been searched yet, so the first render doesn't scroll. The 12
    // leaves a little space above the results.
    if (searchCount) scrollView.current?.scrollTo({ y: resultsTop.current - 12 });
  }, [searchCount]);
  /** The filters and the last page of the results on screen, from which "more" continues. */
  const lastSearch = useRef<{ filters: Filters; page: number }>(undefined);

  // Page 1 replaces the list and later pages extend it.
  async function load(filters: Filters, page: number) {
    const nextPage = readCandidates(await vtGet('talent', 'candidates', { ...filters, page }));
    // Set only after the reply has been read. If page 3 fails, the ref still says 2, and the next
    // press on "more" asks for page 3 again.
    lastSearch.current = { filters, page };
    // Results can shift between two requests, so a candidate may come back on the next page.
    // Dropping repeated ids keeps the React keys unique. The other fields, such as the jobs and
    // whether there is more, come from the newest page.
    setResults((results) => ({
      ...nextPage,
      items:
        page === 1
          ? nextPage.items
          : uniqueBy([...(results?.items ?? []), ...nextPage.items], idOf),
    }));
  }
  const search = () =>
    form.submit(async (filters) => {
      // Closes an open form and clears the old notice before loading, since both belong to the
      // previous results.
      setContactedId(undefined);
      setNotice('');
      await load(filters, 1);
      // Comes after the load, so a failed search doesn't scroll.
      setSearchCount(searchCount + 1);
    });
  const loadMore = () =>
    form.run(async () => {
      // Reads the stored filters, not the fields, so text typed since the search can't mix two
      // searches in one list.
      if (lastSearch.current) await load(lastSearch.current.filters, lastSearch.current.page + 1);
    });

  return (
    <ScreenBody scrollRef={scrollView}>
      <Text size={13} color={colors.ink2}>
        تظهر فقط سير من فعّلوا «متاح للعمل». الأرقام مخفية؛ تراسل المرشح بخصوص وظيفة نشطة تملكها،
        والبحث محدود المعدل.
      </Text>
      <FormFields form={form} />
      <Button title="بحث في السير" busy={form.busy} onPress={() => void search()} />
      <Feedback error={form.error} notice={notice} />
      <Box
        style={styles.results}
        onLayout={({ nativeEvent }) => void (resultsTop.current = nativeEvent.layout.y)}
      >
        {results?.items.map((candidate) => (
          <CandidateBox
            key={candidate.id}
            candidate={candidate}
            jobs={results.jobs}
            open={contactedId === candidate.id}
            onToggle={(open) => setContactedId(open ? candidate.id : undefined)}
            onSent={(conversationId) => {
              setContactedId(undefined);
              setNotice('أُرسلت رسالتك.');
              // Sending takes time, and the user may have gone to another screen meanwhile. The
              // notice is then set, but the chat isn't pushed over what they are doing.
              if (!isInFront()) return;
              router.push({ pathname: '/chat/[id]', params: { id: String(conversationId) } });
            }}
          />
        ))}
        {results && !results.items.length ? (
          <Empty glyph={UserSearch} title="لا مرشحين مطابقين الآن." />
        ) : null}
        {results?.hasMore ? (
          <Button outline title="المزيد" busy={form.busy} onPress={() => void loadMore()} />
        ) : null}
      </Box>
    </ScreenBody>
  );
}

const styles = { results: { gap: 18 } } as const;

const idOf = ({ id }: { id: number }) => id;
