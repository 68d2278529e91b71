/*
 * Shows the title, brand and model of a product and its rating. It takes everything from the
 * loaded product and has no state or actions.
 */
import StarShape from 'lucide-react-native/icons/star';

import type { ShopProduct } from '@/core/wire/shop/product';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';

export function ProductHead({ data }: { data: ShopProduct }) {
  // Brand and model are joined after empty ones are dropped, so a product with only a brand shows
  // no separator.
  const { title, brand, model } = data.product;
  // The average decides both star and text: 4.5 with 2 reviews fills the star and gives both
  // numbers, while a missing or zero average leaves it hollow and says there are no reviews yet.
  const { average, count } = data.reviewStats;
  return (
    <Box style={styles.head}>
      <Text userContent accessibilityRole="header" size={22} weight="bold" style={styles.title}>
        {title}
      </Text>
      <Text userContent size={13} color={colors.ink2}>
        {[brand, model].filter(Boolean).join(' · ')}
      </Text>
      <Box style={styles.rating}>
        <Icon of={StarShape} size={16} color={colors.star} fill={average ? colors.star : 'none'} />
        <Text size={13} color={colors.ink2}>
          {average
            ? `${average} من 5 · ${counted(count, 'تقييم')} لشراء مؤكد`
            : 'لا توجد تقييمات شراء بعد'}
        </Text>
      </Box>
    </Box>
  );
}

const styles = {
  head: { gap: 4 },
  title: { lineHeight: 31 },
  rating: { flexDirection: 'row', alignItems: 'center', gap: 5 },
} as const;
