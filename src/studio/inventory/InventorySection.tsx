/*
 * Draws the stock page: actions above, a card for each offer, and coupons below, all from the
 * shared studio state. An import passes through three steps. `importForm` takes the pasted text,
 * `previewStock` compares it with the inventory, and the resulting rows open `StockReview` over
 * the list. Editing a single offer goes through `studio.edit` instead, which opens the form with
 * newly loaded state.
 */
import { useRouter } from 'expo-router';
import Boxes from 'lucide-react-native/icons/boxes';
import { useState } from 'react';

import { money } from '@/core/amounts';
import { shareFile } from '@/core/privateFiles';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { StudioState } from '@/core/wire/studio/document';
import { Card } from '@/kit/content/Card';
import { CardList } from '@/kit/content/CardList';
import { HorizontalScroll } from '@/kit/content/HorizontalScroll';
import { Pill } from '@/kit/content/Pill';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { SmallButton } from '@/kit/controls/SmallButton';
import { notifyError } from '@/kit/data/errors';
import { Empty } from '@/kit/data/states';
import type { PageForm } from '@/kit/forms/FormOver';
import { dayText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { deny } from '@/lib/deny';
import { ltr } from '@/lib/ltr';
import { counted } from '@/locale/counted';

import { fullTitle, useStudio } from '../studio';
import { BranchWork } from './BranchWork';
import { couponForm } from './couponForm';
import { modelForm } from './modelForm';
import { offerForm } from './offerForm';
import { csvText, previewStock, type StockImportRow } from './stockCsv';
import { StockReview } from './StockReview';

/** The member's offers, to edit one by one or by importing a CSV text. */
export function InventorySection() {
  const { inventory } = useStudio().state;
  // Undefined means that no review is open. The text is kept beside its rows because the review
  // compares it again on a refresh. Closing unmounts the review, so the next import starts with
  // its own rows.
  const [review, setReview] = useState<{ csv: string; rows: StockImportRow[] }>();
  return (
    <>
      <CardList
        items={inventory}
        keyOf={({ id }) => id}
        header={<Actions onReview={(csv, rows) => setReview({ csv, rows })} />}
        footer={<Coupons />}
        empty={<Empty glyph={Boxes} title="لا عروض لديك بعد" />}
      >
        {(offer) => <StockCard offer={offer} />}
      </CardList>
      {review ? <StockReview {...review} onClose={() => setReview(undefined)} /> : null}
    </>
  );
}

/**
 * The buttons above the list. It doesn't hold the review itself but reports the text and its rows
 * through `onReview`, because the review has to lie over the whole list.
 */
function Actions({ onReview }: { onReview: (csv: string, rows: StockImportRow[]) => void }) {
  const router = useRouter();
  const studio = useStudio();
  const { state, open, send } = studio;
  const { inventory, products } = state;

  // Prices are kept in hundredths and exported in whole units, so 1250 becomes 12.5. The header is
  // the same as the one that the import form starts with, and the id in the first column tells
  // which offer a line is about. A failed share ends in `notifyError`, so the button can ignore
  // the promise.
  const exportStock = () =>
    shareFile(
      'tavrio-stock.csv',
      csvText(
        'offer,price,stock',
        inventory.map(({ id, price, stock }) => [id, price / 100, stock]),
      ),
      'text/csv',
    ).catch(notifyError);

  // An offer needs a model to belong to, so without products the button explains this instead of
  // opening a form whose required choice would be empty. Export and import are disabled for an
  // empty inventory, where there is nothing to write out or compare with.
  return (
    <>
      <BranchWork />
      <Button
        title="إضافة عرض على موديل موجود"
        onPress={() =>
          products.length
            ? open(offerForm(studio))
            : notifyError(new Error('أضف موديلًا إلى الكتالوج أولًا.'))
        }
      />
      <HorizontalScroll>
        <SmallButton title="إضافة موديل للكتالوج" onPress={() => open(modelForm(send))} />
        <SmallButton title="ربط المخزون" onPress={() => router.push('/integrations')} />
        <SmallButton
          title="تصدير قالب المخزون CSV"
          disabled={!inventory.length}
          onPress={() => void exportStock()}
        />
        <SmallButton
          title="استيراد أسعار وكميات CSV"
          disabled={!inventory.length}
          onPress={() => open(importForm((csv) => onReview(csv, previewStock(csv, inventory))))}
        />
      </HorizontalScroll>
    </>
  );
}

/**
 * Builds the form for pasting; what happens to the text is left to `check`.
 */
const importForm = (check: (csv: string) => void): PageForm<typeof IMPORT_FIELDS> => ({
  title: 'تحديث جماعي للمخزون',
  fields: IMPORT_FIELDS,
  initial: { csv: 'offer,price,stock\n' },
  // Saving this form changes no stock yet: it only hands the text on to be compared and reviewed.
  save: ({ csv }) => check(csv),
});

/**
 * Declared as const so that `PageForm` can derive the type of `csv` from it.
 */
const IMPORT_FIELDS = [
  {
    key: 'csv',
    label: 'الصق البيانات بالأعمدة offer,price,stock',
    kind: 'lines',
    maxLength: 100_000,
  },
] as const;

function StockCard({ offer }: { offer: CatalogOffer }) {
  const studio = useStudio();
  // An offer without a cost is treated like one with cost 0, and both leave out the profit line.
  // With price 1250 and cost 1000, that line shows 250 hundredths.
  const { id, sku, stock, lowStock, price, cost = 0, currency, active } = offer;
  // Finds the offer by id in the state it is given, not in this card's props, which may be older
  // by the time the form opens. The offer may also be gone by then, which ends in `deny`.
  const offerIn = ({ inventory }: StudioState) =>
    inventory.find((item) => item.id === id) ?? deny('العرض غير موجود.');
  // A blank `sku` drops out of the joined line together with its separator. The warning includes
  // the limit itself: with `lowStock` 2 it shows at 2, but not at 3. The edit form gets `state`
  // from the callback in place of the one in `studio`, so that its choices and its values come
  // from the same load.
  return (
    <Card about={fullTitle(offer)}>
      <Text userContent weight="bold">
        {fullTitle(offer)}
      </Text>
      <Text>
        {[sku && ltr(sku), counted(stock, 'قطعة'), money(price, currency)]
          .filter(Boolean)
          .join(' · ')}
      </Text>
      {active ? null : <Pill label="متوقف" tone="grey" />}
      {stock <= lowStock ? <Text color={colors.red}>المخزون منخفض</Text> : null}
      {/* Without a cost the whole price would look like a profit. */}
      {cost ? (
        <Text size={13} color={colors.ink2}>
          {`ربح تقديري للوحدة قبل الخصم: ${money(price - cost, currency)}`}
        </Text>
      ) : null}
      <Button
        outline
        title="تعديل السعر والمخزون"
        onPress={() =>
          // 0 makes `edit` load the stock again before each save, since goods may be sold at any moment.
          studio.edit((state) => offerForm({ ...studio, state }, offerIn(state)), 0)
        }
      />
    </Card>
  );
}

/**
 * Forms the footer of the list. Spent amount and budget are both shown in the coupon's own
 * currency.
 */
function Coupons() {
  const { state, open, send } = useStudio();
  return (
    <>
      <SectionTitle title="الكوبونات" />
      <Button outline title="إنشاء كوبون" onPress={() => open(couponForm(send))} />
      {state.coupons.map(({ id, code, percent, spent, budget, currency, expires }) => (
        <Card key={id}>
          <Text userContent weight="bold">{`${code} · ${percent}%`}</Text>
          <Text size={13} color={colors.ink2}>
            {`مستهلك ${money(spent, currency)} من ${money(budget, currency)} · حتى ${dayText(expires)}`}
          </Text>
        </Card>
      ))}
    </>
  );
}
