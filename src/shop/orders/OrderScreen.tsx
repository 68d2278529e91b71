/*
 * Takes an order for one listing, from loading it to confirming that the order was sent. `Order`
 * holds the page data and the new order's id, and shows the confirmation instead of the form once
 * that id is set. Before sending, the form loads the listing again and compares its price with the
 * one on screen. If they differ, the newer data goes up to `Order` and comes back as props, so the
 * buyer's next attempt is compared with the price they now see.
 */
import { useRouter } from 'expo-router';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { useState } from 'react';

import { priceText } from '@/classifieds/prices';
import { Api } from '@/core/marketApi';
import { media } from '@/core/media';
import { useSession } from '@/core/SessionProvider';
import { readListingPageData, type ListingDetail, type ListingPageData } from '@/core/wire/listing';
import { readNewOrder } from '@/core/wire/orders';
import { RetryImage } from '@/kit/content/RetryImage';
import { Button } from '@/kit/controls/Button';
import { card } from '@/kit/controls/menu';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { FormFields } from '@/kit/forms/FormFields';
import type { FormField } from '@/kit/forms/formModel';
import { FormPage } from '@/kit/forms/FormPage';
import { useForm } from '@/kit/forms/useForm';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';

import { INCOMPLETE, isDetailed, isReachable, orderDetails } from './rules';

/** The form that orders a listing. The seller delivers it and is paid in cash. */
export function OrderScreen() {
  const { id } = useRouteParams('id');
  // The key gives each listing its own `Order`. Without it, the confirmation or typed details of
  // one listing could remain when the id in the route changes.
  return (
    <MemberScreen title="طلب المنتج" scroll={false}>
      <Order key={id} listingId={Number(id)} />
    </MemberScreen>
  );
}

function Order({ listingId }: { listingId: number }) {
  // Shared by the first load and the check before ordering, so both prices are read in the same
  // way.
  const load = () => Api.listing(listingId).then(readListingPageData);
  const page = useResource(load, [listingId]);
  const [orderId, setOrderId] = useState<number>();
  if (orderId !== undefined) return <OrderSent id={orderId} />;
  return (
    <Loaded of={page}>
      {(data) => (
        <OrderForm of={data} load={load} onNewPage={page.setData} onOrdered={setOrderId} />
      )}
    </Loaded>
  );
}

/**
 * The three fields share one message because it names all of them. `as const satisfies` checks the
 * entries against `FormField` but keeps their literal types.
 */
const FIELDS = [
  { key: 'name', label: 'الاسم', keyboard: { autoComplete: 'name' }, required: INCOMPLETE },
  {
    key: 'phone',
    label: 'الهاتف',
    kind: 'phone',
    required: INCOMPLETE,
    // Checks the normalized number, so "+20 101 234 5678" passes while "123456" doesn't.
    check: (phone: string) => (isReachable(phone) ? undefined : INCOMPLETE),
  },
  {
    key: 'address',
    label: 'عنوان الاستلام بالتفصيل',
    kind: 'lines',
    required: INCOMPLETE,
    // Outer spaces don't count towards the 8 characters that an address needs.
    check: (address: string) => (isDetailed(address) ? undefined : INCOMPLETE),
  },
] as const satisfies readonly FormField[];

interface OrderFormProps {
  of: ListingPageData;
  /**
   * Fetches current data without changing what the page shows; only `onNewPage` does that.
   */
  load: () => Promise<ListingPageData>;
  /** Replaces `of` with newer data. */
  onNewPage: (page: ListingPageData) => void;
  /**
   * Called once the server's reply has been read, which ends the form.
   */
  onOrdered: (id: number) => void;
}

function OrderForm({ of: { listing }, load, onNewPage, onOrdered }: OrderFormProps) {
  const user = useSession((session) => session.user);
  // Only the name and phone start with the account's values; the buyer types the address.
  const form = useForm(FIELDS, { name: user?.name, phone: user?.phone ?? '' });
  const photo = media(listing.images[0] ?? listing.img);
  // `checkPrice` closes over this value, so it compares with the price of the render in which the
  // buyer confirmed.
  const price = priceOf(listing);

  /** Throws if the price has changed since the page loaded, so that nobody orders at an unseen price. */
  async function checkPrice(): Promise<void> {
    const page = await load();
    const newPrice = priceOf(page.listing);
    if (newPrice === price) return;
    // This must come before the throw. With the old data still in place, each new attempt would
    // compare with the old price and fail again. After a change from 950 to 1200, the next attempt
    // compares 1200 with 1200 and goes through.
    onNewPage(page);
    // The message names the new price, because on a small phone the price itself is scrolled out of view.
    const newPriceText = priceText({ ...page.listing, price: newPrice });
    // Throwing ends `save` before the order is sent, and the form shows the message.
    throw new Error(`تغيّر السعر إلى ${newPriceText}. راجعه ثم أكّد الطلب.`);
  }

  return (
    <FormPage
      form={form}
      action="تأكيد الطلب"
      save={async (details) => {
        // Awaited first, because a rejection here has to prevent the request below.
        await checkPrice();
        // Sends trimmed texts and a normalized phone number. It throws the same message as the
        // fields if a detail is unusable, so no incomplete order goes out.
        const { name, phone, address } = orderDetails(details);
        onOrdered(readNewOrder(await Api.order(listing.id, name, phone, address)).id);
      }}
    >
      <Box style={styles.item}>
        {photo ? <RetryImage source={photo} style={styles.photo} contentFit="cover" /> : null}
        <Box style={styles.words}>
          <Text userContent accessibilityRole="header" weight="bold" size={17}>
            {listing.title}
          </Text>
          <Text userContent weight="bold" color={colors.navy}>
            {priceText({ ...listing, price })}
          </Text>
          {price === listing.price ? null : (
            <Text color={colors.ok}>السعر هو العرض المتفق عليه في المحادثة.</Text>
          )}
        </Box>
      </Box>
      <Text color={colors.ink2}>طريقة الدفع: نقدًا عند الاستلام</Text>
      <FormFields form={form} />
    </FormPage>
  );
}

/**
 * An agreed price takes precedence: 900 agreed on a listing of 950 gives 900, and the form then
 * adds a note because the two differ. With `??`, only a null or undefined agreement falls back to
 * the listed price.
 */
const priceOf = ({ agreed_price, price }: ListingDetail) => agreed_price ?? price;

/**
 * The button replaces this page in the history, so going back from the list of orders doesn't
 * return to the confirmation.
 */
function OrderSent({ id }: { id: number }) {
  const router = useRouter();
  return (
    <ScreenBody>
      <Empty
        glyph={CircleCheck}
        title="تم إرسال طلبك بنجاح"
        message={`رقم الطلب: ${id}`}
        action={<Button title="عرض طلباتي" onPress={() => router.replace('/orders')} />}
      />
    </ScreenBody>
  );
}

const styles = {
  item: { ...card, flexDirection: 'row', alignItems: 'center', padding: 12, gap: 12 },
  photo: { width: 72, height: 72, borderRadius: radius.md },
  words: { flex: 1, gap: 4 },
} as const;
