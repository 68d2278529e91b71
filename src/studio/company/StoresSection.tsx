/*
 * Lists the stores in the studio state as cards, in the order the state holds them, with a
 * placeholder when there are none. A card combines the company introduction, order counts, rating
 * and branches, and adds a box of quality figures when the store has them. Its button leads to the
 * catalogue through the shared studio state: it first narrows the filter to this company, then
 * switches the section.
 */
import Store from 'lucide-react-native/icons/store';

import type { StudioStore } from '@/core/wire/studio/companies';
import type { StoreQuality } from '@/core/wire/studio/orders';
import { Card } from '@/kit/content/Card';
import { CardList } from '@/kit/content/CardList';
import { Button } from '@/kit/controls/Button';
import { Empty } from '@/kit/data/states';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { translate } from '@/locale/translate';

import { useStudio } from '../studio';
import { CompanyIntro } from './CompanyIntro';

export function StoresSection() {
  const { stores } = useStudio().state;
  return (
    <CardList
      items={stores}
      keyOf={({ id }) => id}
      empty={<Empty glyph={Store} title="لا متاجر بعد" />}
    >
      {(store) => <StoreCard store={store} />}
    </CardList>
  );
}

/**
 * The optional parts are tested in two ways. `rating` is compared with undefined, so a rating of 0
 * would still appear as 0.0, while a missing `quality` leaves its box out.
 */
function StoreCard({ store }: { store: StudioStore }) {
  const { show, setFilter } = useStudio();
  const { id, orders, completed, cancelled, rating, quality, branches } = store;
  return (
    <Card>
      <CompanyIntro of={store} />
      <Text size={12} color={colors.ink2}>
        هذه بيانات النشاط؛ لا تعني توثيق العلامة أو اعتمادها.
      </Text>
      <Text>{`طلبات المعاينة: ${orders} · مكتملة ${completed} · ملغاة ${cancelled}`}</Text>
      <Text>{rating === undefined ? 'لا تقييم بعد' : `تقييم البائع ${rating.toFixed(1)}`}</Text>
      {quality ? <Quality quality={quality} /> : null}
      {branches.map((branch) => (
        <Text key={branch.id} userContent size={13}>
          {[branch.name, branch.address, branch.area].filter(Boolean).join(' · ')}
        </Text>
      ))}
      <Button
        outline
        title="عروض هذا المتجر"
        onPress={() => {
          // `search` and `productId` are passed along with `companyId`, so that values from an
          // earlier look at the catalogue don't stay in the filter and hide this store's offers.
          setFilter({ search: '', productId: '', companyId: id });
          show('catalog');
        }}
      />
    </Card>
  );
}

/**
 * Two figures can be unknown, and then a phrase for insufficient data takes their place. Zero is a
 * real value for both: 0 minutes and 0% are shown as numbers, because the tests look for null and
 * not for a falsy value. The sample sizes stand beside them in either case.
 */
function Quality({ quality }: { quality: StoreQuality }) {
  const { orders, cancelled, disputed, returns, responseMinutes, onTimePercent } = quality;
  const unknown = translate('بيانات غير كافية');
  const onTime = onTimePercent === null ? unknown : `${onTimePercent}%`;
  return (
    <Box style={ui.box}>
      <Text weight="bold">مؤشرات آخر 90 يومًا</Text>
      <Text size={13}>
        {`طلبات ${orders} · ملغاة ${cancelled} · نزاعات ${disputed} · مرتجعات ${returns}`}
      </Text>
      <Text size={13}>
        {`وسيط الرد بالدقائق: ${responseMinutes ?? unknown} · العينة ${quality.responseSample}`}
      </Text>
      <Text size={13}>{`الوصول في الموعد: ${onTime} · العينة ${quality.onTimeSample}`}</Text>
      <Text size={12} color={colors.ink2}>
        من سجلات الطلبات والرسائل داخل التطبيق؛ بيانات الشحن هنا تجريبية وليست قياسًا لشركة شحن
        حقيقية.
      </Text>
    </Box>
  );
}
