import { useRouter } from 'expo-router';
import PackageX from 'lucide-react-native/icons/package-x';
import { useState } from 'react';

import { commerce } from '@/core/commerceApi';
import { useSession } from '@/core/SessionProvider';
import { readShopProduct } from '@/core/wire/shop/product';
import { Button } from '@/kit/Button';
import { Screen, ScreenBody } from '@/kit/Screen';
import { Empty, Feedback, Loaded } from '@/kit/states';
import { useAction } from '@/kit/useAction';
import { useResource } from '@/kit/useResource';
import { useRouteParams } from '@/kit/useRouteParams';

import { Devices } from './Devices';
import { GovernoratePicker } from './GovernoratePicker';
import { GroupLines } from './GroupLines';
import { Looks } from './Looks';
import { Offers } from './Offers';
import type { ProductPage } from './page';
import { ProductHead } from './ProductHead';
import { Questions } from './Questions';
import { Reviews } from './Reviews';
import { SizeGuide } from './SizeGuide';
import { Specs } from './Specs';
import { SpaceCheck } from './SpaceCheck';

/** One product of the shop with everybody who sells it: here people decide. */
export function ProductScreen() {
  const router = useRouter();
  const { product: id = '', gov = '' } = useRouteParams('product', 'gov');
  const user = useSession((session) => session.user?.id);
  const [governorate, setGovernorate] = useState(gov);
  const [order, setOrder] = useState('helpful');
  const product = useResource(
    () => commerce.product(id, governorate, order).then(readShopProduct),
    [id, user],
    `${governorate} ${order}`,
  );
  const action = useAction();
  /** Something went into the cart: the way there stays under the thumb. */
  const [filled, setFilled] = useState(false);

  const page: Omit<ProductPage, 'data'> = {
    user,
    governorate,
    reload: product.reload,
    busyWith: action.busyWith,
    act: (key, task, done) =>
      action.run(
        key,
        async () => {
          await task();
          await product.reload();
        },
        done,
      ),
    onCart: () => setFilled(true),
  };
  const { error, notice } = action;

  return (
    <Screen title={product.data?.product.title ?? 'المنتج'} scroll={false}>
      <ScreenBody
        footer={
          error || notice || filled ? (
            <>
              <Feedback error={error} notice={notice} />
              {filled ? (
                <Button
                  outline
                  title="الذهاب إلى السلة"
                  onPress={() => router.push({ pathname: '/studio', params: { section: 'cart' } })}
                />
              ) : null}
            </>
          ) : null
        }
      >
        <Loaded of={product}>
          {(data) => {
            const all = { ...page, data };
            return (
              <>
                <ProductHead data={data} />
                <GovernoratePicker data={data} value={governorate} onChange={setGovernorate} />
                {data.offers.length ? (
                  <Offers page={all} />
                ) : (
                  <Empty glyph={PackageX} title="لا توجد عروض متاحة لهذا المنتج الآن." />
                )}
                <GroupLines groups={data.personal?.groups ?? []} />
                <Specs specs={data.product.specs} />
                <SizeGuide data={data} />
                <SpaceCheck data={data} />
                <Devices data={data} />
                <Looks page={all} />
                <Reviews page={all} order={order} onOrder={setOrder} />
                <Questions page={all} />
              </>
            );
          }}
        </Loaded>
      </ScreenBody>
    </Screen>
  );
}
