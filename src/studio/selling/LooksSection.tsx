/*
 * Lists the sets that contain goods of the current store and lets those who run the store pause,
 * resume or create them. Offers decide which sets appear, while the titles of the items come from
 * the whole inventory.
 */
import Boxes from 'lucide-react-native/icons/boxes';

import { money } from '@/core/amounts';
import { Button } from '@/kit/controls/Button';
import { Empty } from '@/kit/data/states';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { lookForm } from './lookForm';
import { useSelling } from './selling';
import { SettingBox } from './SettingBox';

/** Sets of goods that the store sells together at a lower price. */
export function LooksSection() {
  const { state, offers, runsStore, busy, change, send, open } = useSelling();
  // A set of ids makes the check below a quick lookup for each item.
  const offerIds = new Set(offers.map(({ id }) => id));
  // One matching item is enough. With offers a and b in the store, a look of b and c is listed,
  // and a look of c and d isn't.
  const looks = (state.commerce?.looks ?? []).filter((look) =>
    look.offers.some(({ id }) => offerIds.has(id)),
  );
  // Searches the whole inventory and not just `offers`, since a listed look may hold an item from
  // outside them. If it isn't there either, the id is shown.
  const titleOf = (id: string) => state.inventory.find((offer) => offer.id === id)?.title ?? id;
  // A new set needs at least two offers. With none or one, those who run the store see the hint in
  // place of the button, and other staff see neither.
  return (
    <ScreenBody>
      <Text color={colors.ink2}>
        مجموعة غرفة/إطلالة: قطع من متجرك بسعر ثابت أقل من مجموعها، تُضاف للسلة بلمسة.
      </Text>
      {looks.map(({ id, title, price, currency, offers: items, active }) => (
        <SettingBox
          userContent
          key={id}
          title={`${title} · ${money(price, currency)}`}
          lines={items.map((item) => `${titleOf(item.id)} × ${item.quantity}`)}
          busy={busy}
          buttons={[
            runsStore && {
              title: active ? say('إيقاف', 'Pause') : 'تفعيل',
              // The same action pauses and resumes: it sends the opposite of the current `active`.
              onPress: () => change('shop.look.pause', { id, active: !active }, id),
            },
          ]}
        />
      ))}
      {runsStore && offers.length > 1 ? (
        <Button
          title="مجموعة جديدة"
          onPress={() => open(lookForm(offers, (look) => send('shop.look.save', look)))}
        />
      ) : null}
      {runsStore && offers.length <= 1 ? (
        <Empty glyph={Boxes} title="تحتاج المجموعة إلى منتجين على الأقل." />
      ) : null}
    </ScreenBody>
  );
}
