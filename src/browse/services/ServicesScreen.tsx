/*
 * Wraps ServicesHub in a Screen that carries the page title and the mark.
 */
import { Screen } from '@/kit/frames/Screen';
import { ServicesMark } from '@/kit/look/marks';

import { ServicesHub } from './ServicesHub';

export function ServicesScreen() {
  return (
    <Screen title="خدمات تافريو" action={<ServicesMark filled />}>
      <ServicesHub />
    </Screen>
  );
}
