/*
 * Loads one product and builds its page: photos at the top, the sections below, and a bar at the
 * foot while there is something to put in it. The route gives the product id and a starting
 * governorate; these and the review sort go into the request. The answer, the two choices with
 * their setters, and the functions of `useActionWithReload` are bundled into one `page` object,
 * through which the sections and the bar share state.
 */
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isClosedPreviewRoute } from '@/core/build';
import { useCapabilities } from '@/core/capabilities';
import { commerce } from '@/core/commerceApi';
import { useSession } from '@/core/SessionProvider';
import { readShopProduct, type ShopProduct } from '@/core/wire/shop/product';
import { Loaded } from '@/kit/data/states';
import { useActionWithReload } from '@/kit/data/useActionWithReload';
import { useResource } from '@/kit/data/useResource';
import { FloatingBar, TOP_BAR } from '@/kit/frames/hero/FloatingBar';
import { HeroGallery } from '@/kit/frames/hero/HeroGallery';
import { HeroPage } from '@/kit/frames/hero/HeroPage';
import { Screen } from '@/kit/frames/Screen';
import { useAnnouncement } from '@/kit/frames/useAnnouncement';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { forgetUnconfirmed } from '../cart';
import { BuyBar } from './BuyBar';
import { offerInBar, type ProductPage } from './productPage';
import { ProductSections } from './ProductSections';

export function ProductScreen() {
  const { product: id = '', gov = '' } = useRouteParams('product', 'gov');
  const userId = useSession((session) => session.user?.id);
  const shopOpen = useCapabilities().commerce !== false;
  // The route only supplies the first value. Later changes come through `setGovernorate`, and a
  // new `gov` parameter on a mounted screen does not reset the choice.
  const [governorate, setGovernorate] = useState(gov);
  const [reviewSort, setReviewSort] = useState('helpful');
  // The request reads the governorate and the sort as well as the id, so both are part of the text
  // passed as third argument. It changes as soon as either choice does.
  const product = useResource(
    () => commerce.product(id, governorate, reviewSort).then(readShopProduct),
    [id],
    `${governorate} ${reviewSort}`,
  );
  const action = useActionWithReload(product);
  // The function is returned as the effect's cleanup, not called by it: it runs when the id
  // changes and when the screen unmounts.
  useEffect(() => forgetUnconfirmed, [id]);
  const [wasAdded, setWasAdded] = useState(false);
  // This hook and the next stand above the early return because hooks must run in the same order
  // on each render; both therefore accept missing data.
  const heroHeight = useHeroHeight(product.data);
  useAnnouncement(product.data?.product.title ?? '');

  // Without data there is no `page` to build, so `Loaded` gets a child that draws nothing. Below
  // this point `product.data` is not null.
  if (!product.data) {
    return (
      <Screen title="المنتج">
        <Loaded of={product}>{() => null}</Loaded>
      </Screen>
    );
  }

  const { title } = product.data.product;
  const page: ProductPage = {
    data: product.data,
    userId,
    shopOpen,
    governorate,
    setGovernorate,
    reviewSort,
    setReviewSort,
    reload: product.reload,
    busyWith: action.busyWith,
    act: action.runAndReload,
    onAdded: () => setWasAdded(true),
  };

  const { error, notice } = action;
  const hasCartLink = wasAdded && !isClosedPreviewRoute('/studio');
  // An error or notice needs the bar even when nothing can be bought from it. With two offers, no
  // message and nothing added, the footer is null.
  const hasBar = hasCartLink || error || notice || offerInBar(page);

  return (
    <HeroPage
      heroHeight={heroHeight}
      hero={
        <HeroGallery
          allLoaded
          photos={picturesOf(product.data)}
          title={title}
          height={heroHeight}
        />
      }
      renderBar={(solid) => (
        <FloatingBar
          solid={solid}
          title={
            <Text userContent weight="bold" numberOfLines={1} color={colors.navy}>
              {title}
            </Text>
          }
        />
      )}
      footer={
        hasBar ? (
          <BuyBar page={page} error={error} notice={notice} hasCartLink={hasCartLink} />
        ) : null
      }
    >
      <Box style={styles.sections}>
        <Loaded of={product}>{() => <ProductSections page={page} />}</Loaded>
      </Box>
    </HeroPage>
  );
}

/** The sellers' photos, each once. */
const picturesOf = ({ offers }: ShopProduct) => [
  ...new Set(offers.map(({ image }) => image).filter(Boolean)),
];

/** The height of the photos, which keeps the price visible without scrolling. */
function useHeroHeight(data: ShopProduct | null): number {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const hasPictures = data !== null && picturesOf(data).length > 0;
  // Without photos the height is fixed and ignores the window size; this also applies while the
  // data is still null.
  if (!hasPictures) return top + TOP_BAR + 150;
  // The smaller limit wins. A window of 390 × 844 gives min(312, 320.72) = 312; turned to 844 ×
  // 390 it gives min(675.2, 148.2), rounded to 148. The top inset is added afterwards.
  return top + Math.round(Math.min(width * 0.8, height * 0.38));
}

const styles = { sections: { padding: 16, gap: 14 } } as const;
