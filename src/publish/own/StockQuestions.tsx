/*
 * Shows a seller up to two independent cards: a question about whether one listing is still
 * available, and a notice about searches that found nothing. Props alone decide which appear, so
 * with no listing id and no demand nothing is drawn. The two answers on the question card take
 * different paths: one navigates to the listing's page, the other hands the id back to the parent
 * through onMute. No state is kept here, so a muted question disappears once the parent stops
 * passing its id.
 */
import { useRouter } from 'expo-router';
import PackageSearch from 'lucide-react-native/icons/package-search';
import SearchX from 'lucide-react-native/icons/search-x';

import { Button } from '@/kit/controls/Button';
import { IconTile } from '@/kit/controls/menu';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

interface StockQuestionsProps {
  /** Whether buyers recently searched for goods like the seller's and found none. */
  hasDemand: boolean;
  /** Id of a listing whose item may no longer be available. */
  listingId: number | undefined;
  /**
   * An undefined or empty title drops its line, and the question still shows.
   */
  title: string | undefined;
  onMute: (listingId: number) => void;
}

/** Asks whether an item is still available, and tells the seller about searches without results. */
export function StockQuestions({ hasDemand, listingId, title, onMute }: StockQuestionsProps) {
  const router = useRouter();
  // Comparing with undefined rather than testing truthiness would keep the question for an id of
  // 0, and it narrows the id to the number that onMute needs.
  return (
    <>
      {listingId === undefined ? null : (
        <Box style={styles.question}>
          <Box style={ui.row}>
            <IconTile Icon={PackageSearch} tone="amber" size={36} />
            <Box style={styles.grow}>
              <Text weight="bold" size={15}>
                هل ما زالت سلعتك متاحة؟
              </Text>
              {title ? (
                <Text userContent size={13} color={colors.ink2}>
                  {title}
                </Text>
              ) : null}
            </Box>
          </Box>
          <Box style={styles.answers}>
            <Box style={styles.grow}>
              <Button
                outline
                title="عرض الإعلان"
                onPress={() =>
                  router.push({ pathname: '/listing/[id]', params: { id: listingId } })
                }
              />
            </Box>
            <Box style={styles.grow}>
              <Button outline title="كتم تذكير التوفر" onPress={() => onMute(listingId)} />
            </Box>
          </Box>
        </Box>
      )}
      {hasDemand ? (
        <Box style={[styles.question, ui.row]}>
          <IconTile Icon={SearchX} tone="mint" size={36} />
          <Text size={13} color={colors.ink2} style={styles.grow}>
            أظهر الأسبوع الماضي طلبًا لم يجد نتائج في الإلكترونيات. أضف سلعة متاحة أو أكّد مخزون
            إعلانك استجابةً لهذا الطلب.
          </Text>
        </Box>
      ) : null}
    </>
  );
}

/**
 * Without `as const`, flexDirection would widen to string, which style props don't accept.
 */
const styles = {
  question: {
    gap: 12,
    padding: 14,
    marginBottom: 14,
    borderRadius: radius.surface,
    borderWidth: 1,
    borderColor: bgTone('#ECEFF3'),
    backgroundColor: colors.card,
  },
  answers: { flexDirection: 'row', gap: 10 },
  grow: { flex: 1 },
} as const;
