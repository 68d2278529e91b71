/*
 * Feeds a paged list with numbered items made on the spot, so that waiting, a failed page and the
 * end of the list can be tried without a server.
 */
import { PagedList } from '../data/PagedList';
import { usePaged } from '../data/usePaged';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';

/** A list with three pages. The second one fails at the first attempt. */
export function ListExamples() {
  const list = usePaged(loadPage, 'gallery', { loadOnFocus: false });
  return (
    <Box style={styles.window}>
      <PagedList
        of={list}
        columns={2}
        nestedScrollEnabled
        renderItem={({ item }) => (
          <Text userContent style={styles.item}>
            {String(item.id)}
          </Text>
        )}
        footer={<Text style={styles.item}>وصلت لآخر النتائج</Text>}
      />
    </Box>
  );
}

const PAGE_SIZE = 12;
/**
 * Lives outside the component, so it survives leaving the screen. Only requests for page 2 count:
 * the first throws (1 % 2 is 1), the second passes (2 % 2 is 0), the third throws again.
 */
let tries = 0;

async function loadPage(page: number) {
  await new Promise((answer) => setTimeout(answer, 600));
  if (page === 2 && ++tries % 2) throw new Error('تعذّر الاتصال بالخادم. تحقق من الإنترنت.');
  // Ids run on across pages: page 2 gives 13 to 24, and page 3 ends at 36.
  const items = Array.from({ length: PAGE_SIZE }, (_, index) => ({
    id: (page - 1) * PAGE_SIZE + index + 1,
  }));
  return { items, page, hasMore: page < 3 };
}

const styles = {
  window: { height: 320 },
  item: { padding: 16, textAlign: 'center' },
} as const;
