import { ServicesMark } from '@/kit/marks';
import { Screen } from '@/kit/Screen';

import { ServicesHub } from './ServicesHub';

export function ServicesScreen() {
  return (
    <Screen title="خدمات تافريو" action={<ServicesMark filled />}>
      <ServicesHub />
    </Screen>
  );
}
