/*
 * Shows the member's invitation codes, reward points and special prices from the shared team
 * document. Buttons that need no input call `act` directly and ask `busyWith` whether their
 * request is running, while the forms get `send` for their `save`. Adding a special price to the
 * cart also leads to the studio page.
 */
import { useRouter } from 'expo-router';

import { money } from '@/core/amounts';
import type { StudioState } from '@/core/wire/studio/document';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { ScreenBody } from '@/kit/frames/Screen';
import { useWhenInFront } from '@/kit/frames/useWhenInFront';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';
import { share } from '@/platform/share';
import { cartSetFields } from '@/shop/cart';

import { invitationCodeForm, specialPriceForm } from './forms';
import { useTeam } from './team';

/** Invitation codes whose points have no value, and special prices for members who have saved an offer. */
export function LoyaltySection() {
  const { state, myId, act, busyWith, open, send } = useTeam();
  const { referrals, rewards, deals } = state.operations;
  // The inventory can list offers with another seller. Only the member's own may be chosen for a
  // special price.
  const ownOffers = state.inventory.filter(({ seller }) => seller === myId);
  // The sum starts at 0, so a member without rewards sees 0; rewards of 10 and 5 points would show
  // 15.
  const points = rewards.reduce((sum, reward) => sum + reward.points, 0);
  // The button for a new code passes no key to `act` and so asks `busyWith` for the action's name.
  // Sharing doesn't go through `act`, so its failure has to be caught and shown here.
  return (
    <ScreenBody>
      <Text size={13} color={colors.ink2}>
        نقاط معاينة فقط، بلا قيمة نقدية. تُمنح الإحالة مرة واحدة بعد أول شراء مكتمل غير مرتجع، من
        بائع غير صاحب الإحالة.
      </Text>
      <Button
        title="إنشاء كود دعوة"
        busy={busyWith('ops.referral.code')}
        onPress={() => void act('ops.referral.code')}
      />
      {referrals.map(({ code }) => (
        <Card key={code}>
          <Text userContent selectable weight="bold" size={18}>
            {code}
          </Text>
          <Button
            outline
            title="مشاركة الكود"
            onPress={() => void share.text(invitationText(code)).catch(notifyError)}
          />
        </Card>
      ))}
      <Button outline title="استخدام كود دعوة" onPress={() => open(invitationCodeForm(send))} />
      <Text weight="bold">{`رصيد النقاط التجريبي: ${points}`}</Text>
      <SectionTitle title="عروض خاصة لمتابعي منتجاتي" />
      <Button
        outline
        title="عرض لمن أضاف المنتج إلى قائمته"
        onPress={() => open(specialPriceForm(ownOffers, send))}
      />
      <Text size={13} color={colors.ink2}>
        لا تظهر لك هوية أصحاب القوائم. يطبق السعر الخاص في مراجعة سلتهم.
      </Text>
      {deals.map((deal) => (
        <SpecialPrice key={deal.offer} deal={deal} />
      ))}
    </ScreenBody>
  );
}

/**
 * Finds the offer by the deal's id. If `state.offers` doesn't contain it, the card still shows,
 * with an empty title and no currency passed to `money`.
 */
function SpecialPrice({ deal }: { deal: StudioState['operations']['deals'][number] }) {
  const router = useRouter();
  const whenInFront = useWhenInFront();
  const { state, act, busyWith } = useTeam();
  const offer = state.offers.find(({ id }) => id === deal.offer);
  // All cards send the same action, `cart.set`. A key with the offer's id keeps the busy state on
  // the card that was pressed.
  const key = `special ${deal.offer}`;
  const add = async () => {
    const added = await act('cart.set', cartSetFields(deal.offer), { key });
    // Moves on only if the action succeeded. The member may have left the page during the request,
    // hence `whenInFront`.
    if (added) whenInFront(() => router.push('/studio'));
  };
  return (
    <Card>
      <Text userContent weight="bold">
        {offer?.title ?? ''}
      </Text>
      <Text>{`عرضك الخاص ${money(deal.price, offer?.currency)}`}</Text>
      <Button title="أضف إلى السلة" busy={busyWith(key)} onPress={() => void add()} />
    </Card>
  );
}

/**
 * `translate` gets the sentence with the code already inserted, not a fixed text.
 */
const invitationText = (code: string): string =>
  translate(`دعوتك إلى تافريو: ${code} — مكافآت معاينة بعد شراء مؤهل.`);
