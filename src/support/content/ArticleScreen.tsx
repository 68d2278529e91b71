/*
 * Shows one article, picked by the `slug` of the route. The reply is parsed into the article and
 * its related articles, and `Loaded` hands both to `Article` once they are there. Buttons below
 * the text lead on to the article's category and to the related articles, which open through the
 * same route with another slug.
 */
import { useRouter } from 'expo-router';

import { Api } from '@/core/marketApi';
import { readArticlePage, type ArticlePage } from '@/core/wire/content';
import { Button } from '@/kit/controls/Button';
import { Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { translate } from '@/locale/translate';

import { articleLine } from './articleLine';
import { Cover } from './Cover';
import { TextBlocks } from './TextBlocks';

/**
 * Until the data is there, the frame has a general word as its title, so it is never without one.
 */
export function ArticleScreen() {
  const { slug = '' } = useRouteParams('slug');
  // The slug is a dependency, so that a change of the parameter loads the other article.
  const page = useResource(() => Api.article(slug).then(readArticlePage), [slug]);
  return (
    <Screen title={page.data?.article.title ?? 'مقال'}>
      <Loaded of={page}>{(articlePage) => <Article {...articlePage} />}</Loaded>
    </Screen>
  );
}

function Article({ article, related }: ArticlePage) {
  const router = useRouter();
  // Summary, cover, tags and category may be empty; each then drops out together with its wrapper,
  // so that no gap is left. The category is renamed because the categories tab takes it as the
  // parameter `cat`.
  const { title, summary, cover_url, body, tags, category_slug: cat } = article;
  return (
    <>
      <Box style={styles.head}>
        <Text size={13} color={colors.ink2}>
          {articleLine(article, article.author)}
        </Text>
        <Text accessibilityRole="header" weight="black" size={24}>
          {title}
        </Text>
        {summary ? (
          <Text size={16} color={colors.ink2}>
            {summary}
          </Text>
        ) : null}
      </Box>
      {cover_url ? (
        <Box style={styles.cover}>
          <Cover path={cover_url} />
        </Box>
      ) : null}
      <Box style={ui.box}>
        <TextBlocks text={body} />
      </Box>
      {tags.length ? (
        <Text size={13} color={colors.ink2}>
          {tags.map((tag) => `#${translate(tag)}`).join('  ')}
        </Text>
      ) : null}
      {cat ? (
        <Button
          outline
          title="تصفح إعلانات هذا القسم"
          onPress={() => router.push({ pathname: '/(tabs)/categories', params: { cat } })}
        />
      ) : null}
      {related.map((item) => (
        <Button
          key={item.slug}
          outline
          title={item.title}
          onPress={() => router.push({ pathname: '/articles/[slug]', params: { slug: item.slug } })}
        />
      ))}
    </>
  );
}

const styles = {
  head: { gap: 8 },
  cover: { borderRadius: radius.surface, overflow: 'hidden' },
} as const;
