/*
 * Renders a section that sets the listing's price beside the average of similar listings and lists
 * its latest recorded prices. The two halves don't depend on each other: each has its own
 * condition, and without either the whole section is left out. Both format an amount by spreading
 * the listing and replacing its price, so priceText still gets the listing's other fields.
 */
import { priceText } from '@/classifieds/prices';
import type { ListingDetail } from '@/core/wire/listing';
import { Section } from '@/kit/content/Section';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { dateText } from '@/lib/dates';
import { appLocale } from '@/locale/translate';

/** Compares the price with similar listings, and shows how it has changed. */
export function PriceAnalysis({ listing }: { listing: ListingDetail }) {
  // A missing n becomes 0 and so fails the test for an average below.
  const { avg, n = 0, deal, history } = listing;
  // One similar listing is not enough: with n = 1 the average stays hidden even when avg is set,
  // with n = 2 it shows.
  const hasAverage = avg !== null && n >= 2;
  // A single entry means there is no change to show. Of seven entries, slice(-5) keeps the last
  // five, in the order they came in.
  const hasChanged = history.length > 1;
  if (!hasAverage && !hasChanged) return null;
  return (
    <Section title="تحليل السعر">
      {hasAverage ? (
        <>
          <Line label="متوسط الإعلانات المشابهة" value={priceText({ ...listing, price: avg })} />
          {deal !== undefined && deal < 0 ? (
            <Text weight="bold" color={colors.ok}>{`أقل من المتوسط بـ ${num(-deal)}٪`}</Text>
          ) : (
            <Text color={colors.ink2}>قارن الحالة والمواصفات قبل اتخاذ القرار</Text>
          )}
          <Text size={11} color={colors.ink3}>
            محسوب من إعلانات القسم المتاحة، وليس تقييمًا احترافيًا للسلعة.
          </Text>
        </>
      ) : null}
      {hasChanged ? (
        <Box>
          <Text weight="bold">تاريخ السعر</Text>
          {history.slice(-5).map(({ at, price }, index) => (
            <Box key={index} style={index ? styles.dividedRow : styles.row}>
              <Line
                label={dateText(at, appLocale(), {})}
                value={priceText({ ...listing, price })}
              />
            </Box>
          ))}
        </Box>
      ) : null}
    </Section>
  );
}

function Line({ label, value }: { label: string; value: string }) {
  return (
    <Box style={[ui.between, styles.line]}>
      <Text color={colors.ink2}>{label}</Text>
      <Text userContent weight="bold">
        {value}
      </Text>
    </Box>
  );
}

/**
 * Kept apart from the styles so that dividedRow can spread it. The first row, index 0, gets no
 * line above it.
 */
const row = { paddingVertical: 9 };
const styles = {
  line: { flexWrap: 'wrap' },
  row,
  dividedRow: { ...row, borderTopWidth: 1, borderTopColor: bgTone('#EEF2F4') },
} as const;
