/*
 * Lists articles as cards, which can be narrowed by kind with the choices at the top and by
 * category through the link. The kind lives twice: in state for the highlighted choice, and in a
 * ref for the request. A new choice updates both and reloads, while the category stays that of the
 * link. A press on a card opens the article by its slug.
 */
import { useRouter } from 'expo-router';
import Newspaper from 'lucide-react-native/icons/newspaper';
import { useRef, useState } from 'react';

import { Api } from '@/core/marketApi';
import { readArticles, type ListedArticle } from '@/core/wire/content';
import { Choices } from '@/kit/controls/Choice';
import { card } from '@/kit/controls/menu';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { choicesOf, hasKey } from '@/lib/collections';

import { ARTICLE_KINDS, articleLine, type ArticleKind } from './articleLine';
import { Cover } from './Cover';

/**
 * The value undefined stands for all kinds; the request then has no filter by kind.
 */
const KINDS = [{ value: undefined, label: 'الكل' }, ...choicesOf(ARTICLE_KINDS)];

/** News, reviews and buying guides. */
export function ArticlesScreen() {
  const params = useRouteParams('kind', 'cat');
  // A category must have 1 to 60 lower-case letters, digits or hyphens. `Cars` or a text of 61
  // letters becomes undefined, and the list is then not narrowed. A missing category is tested as
  // an empty text, which fails too.
  const cat = /^[a-z0-9-]{1,60}$/.test(params.cat ?? '') ? params.cat : undefined;
  // An unknown kind such as `rumour` starts with all articles. The parameter sets the first choice
  // only; afterwards `choose` decides.
  const [kind, setKind] = useState(hasKey(ARTICLE_KINDS, params.kind) ? params.kind : undefined);
  // A ref, because a dependency of `useResource` would clear the old list before the new one has loaded.
  const latestKind = useRef(kind);
  const articles = useResource(
    () => Api.articles({ kind: latestKind.current, cat }).then(readArticles),
    [cat],
  );

  // The ref must change before `reload` runs, because the request reads its kind from there.
  function choose(next: ArticleKind | undefined) {
    latestKind.current = next;
    setKind(next);
    void articles.reload();
  }

  return (
    <Screen title="أخبار ومقالات">
      <Choices oneLine toEdges value={kind} items={KINDS} onChange={choose} />
      <Loaded of={articles} empty={<NoArticles />}>
        {(items) => items.map((article) => <ArticleCard key={article.slug} article={article} />)}
      </Loaded>
    </Screen>
  );
}

function ArticleCard({ article }: { article: ListedArticle }) {
  const router = useRouter();
  const { slug, title, summary, cover_url } = article;
  return (
    <Tap
      accessibilityRole="link"
      onPress={() => router.push({ pathname: '/articles/[slug]', params: { slug } })}
      style={styles.card}
    >
      <Cover path={cover_url} />
      <Box style={styles.words}>
        <Text size={13} color={colors.ink2}>
          {articleLine(article)}
        </Text>
        <Text weight="bold" size={17}>
          {title}
        </Text>
        {summary ? (
          <Text color={colors.ink2} numberOfLines={3}>
            {summary}
          </Text>
        ) : null}
      </Box>
    </Tap>
  );
}

const NoArticles = () => (
  <Empty
    glyph={Newspaper}
    title="لا مقالات بعد"
    message="تابعنا قريبًا لأخبار وتقييمات وأدلة شراء."
  />
);

const styles = {
  card: { ...card, overflow: 'hidden' },
  words: { padding: 16, gap: 6 },
} as const;
