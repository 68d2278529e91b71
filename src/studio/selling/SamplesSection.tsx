/*
 * Lists the sample requests of the seller desk, with buttons for the next step of a request. The
 * desk, the `busy` flag and `answer` come from the selling context, so a press runs through
 * `SellerTools`, which sends the action and then reloads the desk. A request goes from `requested`
 * to `sent` or `declined`, and from `sent` to `delivered`; in other states it has no buttons.
 * Until the desk has loaded, the list gets no items.
 */
import Palette from 'lucide-react-native/icons/palette';

import { money } from '@/core/amounts';
import { CardList } from '@/kit/content/CardList';
import { Empty } from '@/kit/data/states';
import { labelOf } from '@/lib/collections';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';
import { STATUS } from '@/shop/requestStates';
import { govName } from '@/shop/rules/governorates';

import { useSelling } from './selling';
import { SettingBox } from './SettingBox';

/** Shoppers' requests for samples of colours and materials. */
export function SamplesSection() {
  const { desk, busy, answer } = useSelling();
  return (
    <CardList
      items={desk?.samples ?? []}
      keyOf={({ id }) => id}
      empty={<Empty glyph={Palette} title="لا توجد طلبات عينات." />}
    >
      {({ id, title, color, buyer, governorate, address, status, fee }) => {
        // Nothing is changed locally: the new status and its buttons appear once `answer` has
        // reloaded the desk.
        const setStatus = (newStatus: string) => answer('sample.update', { id, status: newStatus });
        return (
          <SettingBox
            userContent
            title={`${title} — ${color}`}
            lines={[
              joined([buyer, govName(governorate), address]),
              joined([labelOf(STATUS, status), fee > 0 && `${money(fee)} عند الاستلام`]),
            ]}
            busy={busy}
            buttons={[
              status === 'requested' && {
                title: say('أُرسلت', 'Mark as sent'),
                onPress: () => setStatus('sent'),
              },
              status === 'requested' && {
                title: 'اعتذار',
                danger: true,
                onPress: () => setStatus('declined'),
              },
              status === 'sent' && {
                title: say('وصلت', 'Mark as arrived'),
                onPress: () => setStatus('delivered'),
              },
            ]}
          />
        );
      }}
    </CardList>
  );
}
