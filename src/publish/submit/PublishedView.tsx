/*
 * Shows the result after a listing was sent, and offers ways onward. The status in the reply is
 * weighed first: a listing under review gets the review texts and a button to the seller's own
 * listings, even after an edit. Otherwise `isEdit` picks the heading, and the first button opens
 * the listing itself. `isEdit` also decides how each button moves through the navigation stack.
 */
import { useRouter } from 'expo-router';
import Check from 'lucide-react-native/icons/check';

import type { PublishedListing } from '@/core/wire/publishing';
import { Button } from '@/kit/controls/Button';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';

interface PublishedViewProps {
  /**
   * `notice` is read only during review; a missing or empty one gives way to the general sentence.
   */
  listing: PublishedListing;
  isEdit: boolean;
  /** Starts the next listing. */
  onAnother?: () => void;
}

/** Tells whether the listing is published or under review, and where to go from here. */
export function PublishedView({ listing, isEdit, onAnother }: PublishedViewProps) {
  const router = useRouter();
  // The form for a new listing is in a tab, which stays open. The edit form is a page, which closes.
  const openPage = isEdit ? router.replace : router.push;
  // `dismissTo` goes back to the target if it is already in the stack, so the pages above it close
  // instead of a second copy opening.
  const leaveFor = isEdit ? router.dismissTo : router.replace;
  // Any status other than "moderated" counts as published here.
  const inReview = listing.status === 'moderated';
  const tone = inReview ? tones.amber : { fill: colors.okSoft, text: colors.ok };
  return (
    <Box style={styles.column}>
      <Box style={[styles.badge, { backgroundColor: tone.fill }]}>
        <Icon of={Check} size={48} color={tone.text} strokeWidth={2.5} />
      </Box>
      <Text accessibilityRole="header" weight="bold" size={20} style={styles.centred}>
        {inReview
          ? 'إعلانك قيد المراجعة'
          : isEdit
            ? 'تم حفظ تعديلات إعلانك'
            : 'تمت إضافة إعلانك الجديد بنجاح'}
      </Text>
      <Text accessibilityLiveRegion="polite" color={colors.ink2} style={styles.centred}>
        {inReview
          ? listing.notice || 'إعلانك قيد المراجعة قبل ظهوره للمشترين.'
          : 'يمكنك الاطلاع عليه من قائمة إعلاناتي'}
      </Text>
      <Box style={styles.buttons}>
        {inReview ? (
          <Button title="إعلاناتي" onPress={() => leaveFor('/(tabs)/my-ads')} />
        ) : (
          <Button title="مشاهدة إعلاني" onPress={() => openPage(`/listing/${listing.id}`)} />
        )}
        {onAnother ? <Button outline title="إضافة إعلان آخر" onPress={onAnother} /> : null}
        <Button outline title="متابعة التصفح" onPress={() => leaveFor('/')} />
      </Box>
    </Box>
  );
}

/**
 * `as const` keeps values such as 'center' as literal types instead of widening them to `string`.
 */
const styles = {
  column: { alignItems: 'center', gap: 14, paddingVertical: 28 },
  badge: {
    width: 96,
    height: 96,
    borderRadius: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  centred: { textAlign: 'center' },
  buttons: { alignSelf: 'stretch', gap: 10, marginTop: 10 },
} as const;
