/*
 * Shows the catalogue as a list of product cards, with search and filters above it and further
 * links below. The filter is shared through `useStudio`: `Controls` and `ListFooter` change it,
 * and `CatalogSection` derives the visible cards from it. Offers are grouped by product first,
 * because the product search takes those groups as input. An empty string in the filter means that
 * this filter is off.
 */
import { useRouter } from 'expo-router';
import PackageSearch from 'lucide-react-native/icons/package-search';
import { startTransition, useMemo, useState } from 'react';

import { holdsRole, STOCK_ROLES } from '@/core/companies';
import { CardList } from '@/kit/content/CardList';
import { HorizontalScroll } from '@/kit/content/HorizontalScroll';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { SearchField } from '@/kit/controls/SearchField';
import { Empty } from '@/kit/data/states';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { groupBy } from '@/lib/collections';
import { TRADE_MARKETS } from '@/locale/markets';
import { ShopLinks } from '@/shop/ShopLinks';

import { CONDITIONS, useStudio } from '../studio';
import { findProducts, groupOffers } from './model';
import { ProductCard } from './ProductCard';
import { PublicBundles } from './PublicBundles';

/** The catalogue: one card for each product, with all its offers. */
export function CatalogSection() {
  const { state, filter } = useStudio();
  const { search, country, companyId, condition, productId } = filter;
  // `search` is not a dependency here, so typing doesn't group the offers again; only the product
  // search below is repeated.
  const offersByProduct = useMemo(
    () => groupOffers(state.offers, { country, companyId, condition }),
    [state.offers, country, companyId, condition],
  );
  // Grouped once for the whole list, so that a card looks up its reviews by product without going
  // through all of them.
  const reviews = useMemo(
    () => groupBy(state.reviews, (review) => review.product),
    [state.reviews],
  );
  // Depends on the grouped offers as well, so a change of country or condition also renews the
  // list of products.
  const products = useMemo(
    () => findProducts(state.products, offersByProduct, { search, productId, companyId }),
    [state.products, offersByProduct, search, productId, companyId],
  );
  // A product may be listed without matching offers or reviews; its card then gets an empty list.
  // The message for an empty list depends on whether the catalogue is narrowed to one store.
  return (
    <CardList
      items={products}
      keyOf={({ id }) => id}
      header={<Controls />}
      footer={<ListFooter />}
      empty={
        <Empty
          glyph={PackageSearch}
          title={companyId ? 'لا عروض مطابقة في هذا السوق.' : 'لا يوجد موديل بهذا الاسم'}
        />
      }
    >
      {(product) => (
        <ProductCard
          product={product}
          offers={offersByProduct.get(product.id) ?? []}
          reviews={reviews.get(product.id) ?? []}
        />
      )}
    </CardList>
  );
}

function Controls() {
  const { state, me, filter, setFilter } = useStudio();
  const { companyId, country, condition } = filter;
  // A local copy of the text, so that the field shows each letter at once while the shared filter
  // follows later. It is read from the filter only on mounting; a later change of `filter.search`
  // from elsewhere doesn't reach the field.
  const [search, setSearch] = useState(filter.search);
  // True for someone with stock of their own, and also for a member of a company whose role there
  // is one of `STOCK_ROLES`.
  const sells =
    state.inventory.length > 0 ||
    state.companies.some(({ id }) => holdsRole(state.companies, id, me.id, STOCK_ROLES));
  return (
    <>
      <SearchField
        placeholder="ابحث عن منتج أو موديل"
        value={search}
        onChange={(text) => {
          // Stays outside the transition: an update inside it may be delayed, and the field would
          // lag behind the keyboard.
          setSearch(text);
          // The cards are updated in a transition, so that typing stays fast.
          startTransition(() => setFilter({ search: text }));
        }}
      />
      <ShopLinks seller={sells} />
      {/* One line for all filters, so that small phones show the first products without scrolling. */}
      <HorizontalScroll gap={20}>
        <Choices
          noWrap
          value={country}
          items={TRADE_MARKETS}
          onChange={(next) => setFilter({ country: next })}
        />
        <Choices
          noWrap
          value={condition}
          items={CONDITION_FILTERS}
          onChange={(next) => setFilter({ condition: next })}
        />
      </HorizontalScroll>
      {companyId ? (
        <Button outline title="إلغاء فلتر المتجر" onPress={() => setFilter({ companyId: '' })} />
      ) : null}
    </>
  );
}

/** Below the products: the button that shows all of them, bundles, and a note on their order. */
function ListFooter() {
  const router = useRouter();
  // `productId` narrows the catalogue to a single product. The button that clears it appears only
  // then and leaves the other filters as they are.
  const { state, filter, setFilter } = useStudio();
  return (
    <>
      {filter.productId ? (
        <Button outline title="عرض كل المنتجات" onPress={() => setFilter({ productId: '' })} />
      ) : null}
      <PublicBundles />
      <Text size={13} color={colors.ink2}>
        {state.discovery.personal
          ? 'الترتيب يستفيد من الفئات المحفوظة والبائعين الذين تتابعهم.'
          : 'تخصيص التوصيات متوقف.'}
      </Text>
      <Button
        outline
        title="تفضيلات التوصيات والمتابعات"
        onPress={() => router.push('/market?section=discover')}
      />
    </>
  );
}

/**
 * The first item has the empty value, which lets the shopper return to all conditions. Built once
 * for the module, so the items stay the same array between renders.
 */
const CONDITION_FILTERS = [{ value: '', label: 'كل الحالات' }, ...CONDITIONS];
