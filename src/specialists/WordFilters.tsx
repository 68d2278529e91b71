/*
 * Keeps a keyword and a city for searching, and draws the two fields that edit them. The caller
 * runs the hook and passes its result on, so the fields and the caller's filtering use the same
 * words.
 */
import { SearchField } from '@/kit/controls/SearchField';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';

import { useKeptState } from './workspace';

/** The search words for jobs and property, kept while the member switches between the two. */
export function useSearchWords() {
  // The names are the keys in the kept state; another use of the same name would share its value.
  const [keyword, setKeyword] = useKeptState('keyword', '');
  const [city, setCity] = useKeptState('city', '');
  return { keyword, setKeyword, city, setCity };
}

export function WordFilters({ words }: { words: ReturnType<typeof useSearchWords> }) {
  return (
    <Box style={styles.row}>
      <Box style={styles.keyword}>
        <SearchField
          value={words.keyword}
          onChange={words.setKeyword}
          placeholder="الكلمات المفتاحية"
        />
      </Box>
      <Box style={styles.city}>
        <Field value={words.city} onChangeText={words.setCity} placeholder="المدينة" />
      </Box>
    </Box>
  );
}

/**
 * The widths share what the gap leaves: of 358 points, 350 remain, which makes 250 for the keyword
 * and 100 for the city.
 */
const styles = {
  row: { flexDirection: 'row', gap: 8 },
  keyword: { flex: 5 },
  city: { flex: 2 },
} as const;
