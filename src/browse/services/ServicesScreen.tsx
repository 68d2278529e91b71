import { Screen } from '@/kit/Screen';

import { ServiceDirectory } from './ServiceDirectory';

export function ServicesScreen() {
  return (
    <Screen title="خدمات تافريو">
      <ServiceDirectory />
    </Screen>
  );
}
