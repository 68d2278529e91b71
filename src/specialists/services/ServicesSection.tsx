import { Empty } from '@/kit/states';

import { CardList } from '../CardList';

export function ServicesSection() {
  return (
    <CardList items={[]} keyOf={String} empty={<Empty />}>
      {() => <></>}
    </CardList>
  );
}
