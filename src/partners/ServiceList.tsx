/*
 * Lists the services that can be ordered, each with a short text and an order button, or a notice
 * if there are none. It keeps no state and reports the key of the chosen service through
 * `onChoose`.
 */
import SearchX from 'lucide-react-native/icons/search-x';

import type { PartnerServiceKind } from '@/core/wire/partnerServices';
import { Section } from '@/kit/content/Section';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Empty } from '@/kit/data/states';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

interface ServiceListProps {
  /**
   * Pairs of key and kind, in the order in which they are shown, as `servicesFor` returns them.
   */
  services: readonly [key: string, kind: PartnerServiceKind][];
  /** Whether the page was opened for a listing. */
  forListing: boolean;
  onChoose: (key: string) => void;
}

export function ServiceList({ services, forListing, onChoose }: ServiceListProps) {
  if (!services.length) {
    return (
      <Empty
        glyph={SearchX}
        title="لا توجد خدمات شركاء متاحة في منطقتك الآن. نضيف شركاء جددًا باستمرار."
      />
    );
  }
  // A service that requires a listing gets a hint instead of a button if the page was opened
  // without one. The order buttons share one title, so the accessibility label adds the name of
  // the service to tell them apart.
  return (
    <>
      <SectionTitle title="اختر الخدمة" />
      {services.map(([key, { label, lead, badge, listing }]) => (
        <Section key={key} title={label}>
          <Text color={colors.ink2}>{lead}</Text>
          {badge ? (
            <Text size={13} color={colors.ok}>
              {`شارة على الإعلان عند النتيجة الإيجابية: «${badge}»`}
            </Text>
          ) : null}
          {listing === 'required' && !forListing ? (
            <Text weight="medium">اطلبها من صفحة إعلانك.</Text>
          ) : (
            <Button
              outline
              title={say('طلب الخدمة', 'Order')}
              accessibilityLabel={`طلب الخدمة: ${label}`}
              onPress={() => onChoose(key)}
            />
          )}
        </Section>
      ))}
    </>
  );
}
