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
import { modelsFor, offersByModel } from './model';
import { ProductCard } from './ProductCard';
import { PublicBundles } from './PublicBundles';

/** The catalogue: one card for each model, with all its offers. */
export function CatalogSection() {
  const { state, filter } = useStudio();
  const { search, country, company, condition, product } = filter;
  const offers = useMemo(
    () => offersByModel(state.offers, { country, company, condition }),
    [state.offers, country, company, condition],
  );
  const reviews = useMemo(
    () => groupBy(state.reviews, (review) => review.product),
    [state.reviews],
  );
  const models = useMemo(
    () => modelsFor(state.products, offers, { search, product, company }),
    [state.products, offers, search, product, company],
  );
  return (
    <CardList
      items={models}
      keyOf={({ id }) => id}
      header={<Controls />}
      footer={<ListFooter />}
      empty={
        <Empty
          glyph={PackageSearch}
          title={company ? 'لا عروض مطابقة في هذا السوق.' : 'لا يوجد موديل بهذا الاسم'}
        />
      }
    >
      {(model) => (
        <ProductCard
          product={model}
          offers={offers.get(model.id) ?? []}
          reviews={reviews.get(model.id) ?? []}
        />
      )}
    </CardList>
  );
}

function Controls() {
  const { state, me, filter, setFilter } = useStudio();
  const { company, country, condition } = filter;
  const [search, setSearch] = useState(filter.search);
  const sells =
    state.inventory.length > 0 ||
    state.companies.some(({ id }) => holdsRole(state.companies, id, me.id, STOCK_ROLES));
  return (
    <>
      <SearchField
        placeholder="ابحث عن منتج أو موديل"
        value={search}
        onChange={(text) => {
          setSearch(text);
          // The cards are updated in a transition, so that typing stays fast.
          startTransition(() => setFilter({ search: text }));
        }}
      />
      <ShopLinks seller={sells} />
      {/* One line for all filters, so that small phones show the first products without scrolling. */}
      <HorizontalScroll gap={20}>
        <Choices
          unbroken
          value={country}
          items={TRADE_MARKETS}
          onChange={(next) => setFilter({ country: next })}
        />
        <Choices
          unbroken
          value={condition}
          items={ANY_CONDITION}
          onChange={(next) => setFilter({ condition: next })}
        />
      </HorizontalScroll>
      {company ? (
        <Button outline title="إلغاء فلتر المتجر" onPress={() => setFilter({ company: '' })} />
      ) : null}
    </>
  );
}

/** Below the models: the button that shows all of them, bundles, and a note on their order. */
function ListFooter() {
  const router = useRouter();
  const { state, filter, setFilter } = useStudio();
  return (
    <>
      {filter.product ? (
        <Button outline title="عرض كل المنتجات" onPress={() => setFilter({ product: '' })} />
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

const ANY_CONDITION = [{ value: '', label: 'كل الحالات' }, ...CONDITIONS];
