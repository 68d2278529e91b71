/*
 * Lists the service requests in the shared workspace as cards. If there are none, it explains how
 * to begin and offers a button to the devices section, since a request starts from a chosen
 * device.
 */
import Wrench from 'lucide-react-native/icons/wrench';

import { Button } from '@/kit/controls/Button';
import { Empty } from '@/kit/data/states';

import { CardList } from '../CardList';
import { useSpecialistWorkspace } from '../workspace';
import { ServiceCard } from './ServiceCard';

/** The member's requests for repairs, installations and trade-ins, and those of their customers. */
export function ServicesSection() {
  // `show` switches the section within the same page, so no route is pushed.
  const { state, show } = useSpecialistWorkspace();
  return (
    <CardList
      items={state.services}
      keyOf={({ id }) => id}
      empty={
        <Empty
          glyph={Wrench}
          title="لا طلبات خدمة بعد"
          message="اختر الجهاز لطلب صيانة أو تركيب أو استبدال، ثم تابع الطلب هنا."
          action={<Button title="اختيار جهاز لطلب خدمة" onPress={() => show('devices')} />}
        />
      }
    >
      {(service) => <ServiceCard service={service} />}
    </CardList>
  );
}
