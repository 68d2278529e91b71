/*
 * Replaces `studio.samples` with a few requests for fabric of one sofa, each in a different
 * status. The sofa's offer has to be in `studio.offers` already, since its id and title are copied
 * into each request.
 */
import type { SampleRequest } from '../../shop/samples';
import type { State } from '../../state';
import { idOfPerson, type PersonKey } from '../people';

const REQUESTS: (Pick<SampleRequest, 'color' | 'governorate' | 'address' | 'status'> & {
  by: PersonKey;
})[] = [
  {
    by: 'hossam',
    color: 'قطيفة زيتي',
    governorate: 'giza',
    address: 'المهندسين، 12 شارع لبنان، الدور الثاني',
    status: 'requested',
  },
  {
    by: 'buyer',
    color: 'كتان بيج',
    governorate: 'cairo',
    address: 'مدينة نصر، شارع مكرم عبيد 12',
    status: 'sent',
  },
  {
    by: 'khaled',
    color: 'كتان رمادي',
    governorate: 'alexandria',
    address: 'سموحة، 21 شارع النصر',
    status: 'delivered',
  },
];

/** Seeds the requests for fabric samples of a sofa. */
export function seedSampleRequests({ studio }: State): void {
  // Without this offer, reading `sofa.id` below throws. The fee of 4000 equals the `pounds(40)`
  // set for the same offer's samples in the shop settings.
  const sofa = studio.offers.find(({ id }) => id === 'corner-6-1')!;
  studio.samples = REQUESTS.map(({ by, ...request }, index) => ({
    ...request,
    id: `sample-${index + 1}`,
    offer: sofa.id,
    title: sofa.title,
    shopper: idOfPerson(by),
    fee: 4000,
  }));
}
