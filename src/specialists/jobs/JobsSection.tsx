import { Empty } from '@/kit/states';

import { CardList } from '../CardList';

export function JobsSection() {
  return (
    <CardList items={[]} keyOf={String} empty={<Empty />}>
      {() => <></>}
    </CardList>
  );
}
