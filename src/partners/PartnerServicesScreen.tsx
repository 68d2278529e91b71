import { MemberScreen } from '@/kit/frames/MemberScreen';
import { useRouteParams } from '@/kit/frames/useRouteParams';

import { CustomerView } from './CustomerView';
import { QueueView } from './QueueView';

/** Inspections by partners. Members order them here, and partners work on them. */
export function PartnerServicesScreen() {
  const {
    as,
    kind = '',
    listing = '',
    vertical = '',
  } = useRouteParams('as', 'kind', 'listing', 'vertical');
  const partner = as === 'partner';
  return (
    <MemberScreen
      title={partner ? 'طلبات الفحص المسندة إليّ' : 'خدمات الفحص والتوثيق'}
      scroll={false}
    >
      {partner ? (
        <QueueView />
      ) : (
        <CustomerView kind={kind} listing={Number(listing) || undefined} vertical={vertical} />
      )}
    </MemberScreen>
  );
}
