/*
 * Lists the services that fit a listing, each as a menu row that opens its route after the sign-in
 * step. All candidates are written out in one array with their conditions, then a single filter
 * drops the hidden ones and those whose route isClosedPreviewRoute reports. What is left depends
 * on the category, the status, the viewer's market and whether the listing is the viewer's own.
 */
import { useRouter, type Href } from 'expo-router';
import Briefcase from 'lucide-react-native/icons/briefcase';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Scale from 'lucide-react-native/icons/scale';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Truck from 'lucide-react-native/icons/truck';

import { marketOfItem } from '@/classifieds/listing';
import { canBuyNow, NO_DELIVERY } from '@/classifieds/sellingOptions';
import { isClosedPreviewRoute } from '@/core/build';
import type { ListingDetail } from '@/core/wire/listing';
import { Section, SectionRows } from '@/kit/content/Section';
import { MenuRow } from '@/kit/controls/menu';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { usePreferences } from '@/locale/preferences';

/** Links to other services for this listing. */
export function Services({ listing, mine }: { listing: ListingDetail; mine: boolean }) {
  const router = useRouter();
  const signInFirst = useSignInFirst();
  const viewerMarket = usePreferences((preferences) => preferences.market);
  // A listing without a category gets an empty slug, which is neither jobs nor real estate, so the
  // rows for those two drop out.
  const { id, cat_slug: cat = '', status } = listing;
  // Cash on delivery works only within one country.
  const canDeliver = !NO_DELIVERY.includes(cat) && marketOfItem(listing) === viewerMarket;
  const isJob = cat === 'jobs';
  // An entry without hidden counts as visible. For the owner of a real-estate listing, mine hides
  // the order row and the category hides the application row, which leaves three candidates. Each
  // path must stay unique here, because it is also the row's key.
  const services = [
    {
      title: 'اطلب المنتج وادفع عند الاستلام',
      Icon: Truck,
      path: '/order',
      params: { id },
      hidden: mine || !canDeliver || !canBuyNow(listing),
    },
    {
      title: 'الطلبات والخدمات لهذا الإعلان',
      Icon: ClipboardList,
      path: '/journeys',
      params: { listing: id },
    },
    {
      title: 'ملف القرار والمقارنة المتخصصة',
      Icon: Scale,
      path: '/expert',
      params: { cat, listing: id },
    },
    {
      title: isJob ? 'التوظيف والمقابلات' : 'تفاصيل الوحدة والمعاينات',
      Icon: Briefcase,
      path: '/specialists',
      params: { section: isJob ? 'jobs' : 'properties', listing: id },
      hidden: !isJob && cat !== 'real-estate',
    },
    {
      title: 'السيرة والتقديم المباشر',
      Icon: ShoppingBag,
      path: '/market',
      params: { section: 'jobs' },
      hidden: !isJob || status !== 'active' || mine,
    },
  ].filter(({ path, hidden }) => !hidden && !isClosedPreviewRoute(path));
  // The index is compared with the filtered list, so the row marked as last is the last visible
  // one, whichever entries were dropped.
  return (
    <Section title="خدمات هذا الإعلان">
      <SectionRows>
        {services.map(({ params, ...item }, index) => (
          <MenuRow
            key={item.path}
            last={index === services.length - 1}
            item={{
              ...item,
              // The cast only satisfies the compiler. Nothing checks at run time that the path
              // exists.
              onPress: () =>
                signInFirst(() => router.push({ pathname: item.path, params } as Href)),
            }}
          />
        ))}
      </SectionRows>
    </Section>
  );
}
