/*
 * Joins each offer to its report by the offer's id and passes the pairs to the cards. The header
 * explains the grades as the seller's claim and links to the place where a device is added.
 */
import Smartphone from 'lucide-react-native/icons/smartphone';

import { Empty } from '@/kit/data/states';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { CardList } from '../CardList';
import { LinkRow } from '../LinkRow';
import { useSpecialistWorkspace } from '../workspace';
import { DeviceCard } from './DeviceCard';
import { DEVICE_CATEGORIES } from './model';

/** Lists the devices for sale, each with its seller's report. */
export function DevicesSection() {
  const { state, offer: offerId } = useSpecialistWorkspace();
  const reports = new Map(state.devices.map((report) => [report.offer, report]));
  // An offer named in the workspace is matched by id alone, even outside the device categories.
  // The id is turned into text because the wanted one is text: 42 matches "42". Without a wanted
  // offer, those with no category stay in the list along with the device categories.
  const offers = state.offers.filter(({ id, category }) => {
    if (offerId !== undefined) return String(id) === offerId;
    return !category || DEVICE_CATEGORIES.includes(category);
  });
  return (
    <CardList
      items={offers}
      keyOf={({ id }) => id}
      header={
        <>
          <Text size={13} color={colors.ink2}>
            درجات المظهر بإقرار البائع: ممتاز بلا آثار ظاهرة، جيد جدًا بخدوش خفيفة، جيد بآثار استعمال
            واضحة، ويحتاج إصلاحًا عند وجود عطل. الصور ووصف العيوب جزء من القرار؛ الدرجة ليست ضمانًا.
          </Text>
          <LinkRow items={[{ label: 'إضافة جهاز إلى الكتالوج', path: '/studio' }]} />
        </>
      }
      empty={<Empty glyph={Smartphone} title="لا أجهزة معروضة الآن" />}
    >
      {(device) => <DeviceCard offer={device} report={reports.get(device.id)} />}
    </CardList>
  );
}
