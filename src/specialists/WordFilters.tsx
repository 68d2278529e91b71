import { SearchField } from '@/kit/controls/SearchField';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';

import { useKept } from './workspace';

/** The search words for jobs and property, kept while the member switches between the two. */
export function useWords() {
  const [keyword, setKeyword] = useKept('keyword', '');
  const [city, setCity] = useKept('city', '');
  return { keyword, setKeyword, city, setCity };
}

export function WordFilters({ words }: { words: ReturnType<typeof useWords> }) {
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

const styles = {
  row: { flexDirection: 'row', gap: 8 },
  keyword: { flex: 5 },
  city: { flex: 2 },
} as const;
