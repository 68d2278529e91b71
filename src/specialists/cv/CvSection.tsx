import { Empty } from '@/kit/states';

import { CardList } from '../CardList';

export function CvSection() {
  return (
    <CardList items={[]} keyOf={String} empty={<Empty />}>
      {() => <></>}
    </CardList>
  );
}
