/*
 * Shows one of five pages about the service, picked by the `kind` of the route. `useCmsPage`
 * supplies the server's page, and a built-in text stands in for it while it loads or if it fails.
 * The chosen content goes to `CmsSections`, and the buttons that suit the page follow in
 * `PageLinks`, held back for a short wait so that they need not jump when the text changes.
 */
import { useRouter } from 'expo-router';

import { SITE } from '@/core/build';
import type { CmsPage } from '@/core/wire/content';
import { Button } from '@/kit/controls/Button';
import { card } from '@/kit/controls/menu';
import { useShortWait } from '@/kit/data/useShortWait';
import { openExternal } from '@/kit/frames/links';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Logo } from '@/kit/look/marks';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { hasKey } from '@/lib/collections';
import { ltr } from '@/lib/ltr';
import { say } from '@/locale/say';
import { appVersion } from '@/platform/appVersion';

import { BUILT_IN_PAGES } from './builtInPages';
import { TextBlocks } from './TextBlocks';
import { useCmsPage, type PageSlug } from './useCmsPage';

/**
 * These keys also decide which kinds a link may name. The `Record` type makes the compiler demand
 * a title for every slug.
 */
const TITLES: Record<PageSlug, string> = {
  safety: 'نصائح الأمان',
  faq: 'الأسئلة الشائعة',
  about: 'عن التطبيق',
  privacy: 'سياسة الخصوصية',
  terms: 'شروط الاستخدام',
};

/** A page about the service: from the server, or else the text that is built into the app. */
export function InfoScreen() {
  const { kind } = useRouteParams('kind');
  // A missing or unknown kind opens the terms. The test covers `constructor`, a name that objects
  // inherit and that must not pass as a page.
  const slug = hasKey(TITLES, kind) ? kind : 'terms';
  const page = useCmsPage(slug);
  // An undefined page is still loading, whereas null has failed. Both reach the hook as null data,
  // so `loading` has to tell them apart.
  const isWaiting = useShortWait({ data: page ?? null, loading: page === undefined });
  // With `||`, an empty title from the server gives way to the built-in one as well; `??` would
  // keep it.
  const title = page?.title || TITLES[slug];
  // The built-in text fills in for undefined as well as for null. A slug without such a text, like
  // `faq`, gets the loading or error message below instead.
  const content = page ?? (hasKey(BUILT_IN_PAGES, slug) ? BUILT_IN_PAGES[slug] : null);
  return (
    <Screen title={title}>
      <Logo />
      <Text accessibilityRole="header" weight="bold" size={24}>
        {title}
      </Text>
      {content ? (
        <CmsSections page={content} />
      ) : (
        <Text accessibilityLiveRegion="polite" color={colors.ink2}>
          {page === undefined
            ? 'جارٍ التحميل…'
            : 'المحتوى غير متاح الآن. تحقق من الاتصال وحاول لاحقًا.'}
        </Text>
      )}
      {isWaiting ? null : <PageLinks of={slug} />}
    </Screen>
  );
}

/**
 * The page decides the set of buttons: `about` gets the version, privacy, terms and account
 * deletion; `faq` gets the articles and the terms; `terms` gets only the link to the full terms.
 */
function PageLinks({ of: slug }: { of: PageSlug }) {
  const router = useRouter();
  const hasPrivacyLinks = slug === 'about' || slug === 'privacy';
  return (
    <>
      {slug === 'about' ? <Version /> : null}
      {slug === 'safety' || slug === 'faq' ? (
        <Button outline title="أخبار ومقالات تافريو" onPress={() => router.push('/articles')} />
      ) : null}
      {hasPrivacyLinks ? <SiteLink title="سياسة الخصوصية الكاملة" to={SITE.privacy} /> : null}
      {slug === 'privacy' ? null : <SiteLink title="شروط الاستخدام الكاملة" to={SITE.terms} />}
      {hasPrivacyLinks ? <SiteLink title="طلب حذف الحساب" to={SITE.deleteAccount} /> : null}
    </>
  );
}

/**
 * Introduction, headings and texts may each be empty and are then left out. The index serves as
 * key, since a section has no id.
 */
function CmsSections({ page: { intro, sections } }: { page: CmsPage }) {
  return (
    <>
      {intro ? <Text color={colors.ink2}>{intro}</Text> : null}
      {sections.map(({ h, p }, index) => (
        <Box key={index} style={styles.section}>
          {h ? (
            <Text accessibilityRole="header" weight="bold" size={17}>
              {h}
            </Text>
          ) : null}
          {p ? <TextBlocks text={p} /> : null}
        </Box>
      ))}
    </>
  );
}

/**
 * A name `2.1` with the code 37 reads `2.1 (37)`, and without a code just `2.1`. Without a name
 * there is a dash, even if a code is known.
 */
function Version() {
  const { name, code } = appVersion;
  return (
    <Box style={styles.version}>
      <Text weight="bold">{say('الإصدار', 'Version')}</Text>
      <Text color={colors.ink2}>{name ? ltr(code ? `${name} (${code})` : name) : '—'}</Text>
    </Box>
  );
}

const SiteLink = ({ title, to }: { title: string; to: string }) => (
  <Button outline title={title} onPress={() => openExternal(to)} />
);

const sectionStyle = { ...card, padding: 16, gap: 8 } as const;

const styles = {
  section: sectionStyle,
  version: { ...sectionStyle, flexDirection: 'row', justifyContent: 'space-between' },
} as const;
