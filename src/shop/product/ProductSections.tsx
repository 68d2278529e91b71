/*
 * Puts the sections of a product page in a fixed order and gives each one either the shared `page`
 * or just the part of the data it reads. Sections such as `Specs`, `SizeGuide` and `SpaceCheck`
 * return null when they have nothing to show, so no conditions are needed for them here.
 */
import PackageX from 'lucide-react-native/icons/package-x';

import { Empty } from '@/kit/data/states';

import { CompatibleDevices } from './CompatibleDevices';
import { GovernoratePicker } from './GovernoratePicker';
import { GroupLines } from './GroupLines';
import { Looks } from './Looks';
import { Offers } from './Offers';
import { ProductHead } from './ProductHead';
import type { ProductPage } from './productPage';
import { Questions } from './Questions';
import { Reviews } from './Reviews';
import { SizeGuide } from './SizeGuide';
import { SpaceCheck } from './SpaceCheck';
import { Specs } from './Specs';

/** All sections of a product page: price and delivery first, then the details. */
export function ProductSections({ page }: { page: ProductPage }) {
  // An empty list of offers is replaced by a message, while the remaining sections still appear.
  // `data.personal` can be missing, in which case `GroupLines` receives an empty list.
  const { data } = page;
  return (
    <>
      <ProductHead data={data} />
      <GovernoratePicker page={page} />
      {data.offers.length ? (
        <Offers page={page} />
      ) : (
        <Empty glyph={PackageX} title="لا توجد عروض متاحة لهذا المنتج الآن." />
      )}
      <GroupLines groups={data.personal?.groups ?? []} />
      <Specs specs={data.product.specs} />
      <SizeGuide data={data} />
      <SpaceCheck data={data} />
      <CompatibleDevices data={data} />
      <Looks page={page} />
      <Reviews page={page} />
      <Questions page={page} />
    </>
  );
}
