import { useState } from 'react';

import { commerce } from '@/core/commerceApi';
import type { ShopOffer } from '@/core/wire/shop/offer';
import { readStartedGroup } from '@/core/wire/shopper';
import { notifyError } from '@/kit/data/errors';
import { LazyRows } from '@/kit/data/lazy';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';
import { share } from '@/platform/share';

import { OfferBox } from './OfferBox';
import { canBuy, isOwn, offerInBar, type ProductPage } from './page';
import { SampleForm } from './SampleForm';
import { SubscribeForm } from './SubscribeForm';
import { useAddToCart } from './useAddToCart';

export function Offers({ page }: { page: ProductPage }) {
  const signInFirst = useSignInFirst();
  const [form, setForm] = useState<{ kind: 'subscribe' | 'sample'; offer: ShopOffer }>();
  const { add, busy } = useAddToCart(page);
  const { data, buying, act, busyWith } = page;

  const startGroup = (offer: ShopOffer) =>
    act(
      `group ${offer.id}`,
      async () => {
        const { id } = await commerce
          .act('group.start', { offer: offer.id })
          .then(readStartedGroup);
        await share.text(invitation(offer.title, id)).catch(notifyError);
      },
      'شارك الرابط؛ يُفتح السعر عند انضمام العدد المطلوب.',
    );

  return (
    <>
      {buying ? null : (
        <Text size={13} color={colors.ink2}>
          الشراء داخل تافريو غير مفعّل بعد؛ تواصل مع المتجر مباشرة.
        </Text>
      )}
      <LazyRows items={data.offers} height={290}>
        {(offer) => (
          <OfferBox
            key={offer.id}
            offer={offer}
            governorate={data.governorate}
            buying={buying}
            own={isOwn(page, offer)}
            add={!offerInBar(page) && canBuy(page, offer) ? () => add(offer) : undefined}
            adding={busy(offer)}
            grouping={busyWith(`group ${offer.id}`)}
            onGroup={() => signInFirst(() => void startGroup(offer))}
            onSubscribe={() => signInFirst(() => setForm({ kind: 'subscribe', offer }))}
            onSample={() => signInFirst(() => setForm({ kind: 'sample', offer }))}
          />
        )}
      </LazyRows>
      {form?.kind === 'subscribe' ? (
        <SubscribeForm page={page} offer={form.offer} onClose={() => setForm(undefined)} />
      ) : null}
      {form?.kind === 'sample' ? (
        <SampleForm page={page} offer={form.offer} onClose={() => setForm(undefined)} />
      ) : null}
    </>
  );
}

const invitation = (title: string, group: string) =>
  [
    say(
      `انضم لمجموعتي على تافريو لنفتح سعر ${title} الخاص.`,
      `Join my group on Tavrio to unlock the special price for ${title}.`,
    ),
    say(`افتح: tavrio://rewards?join=${group}`, `Open: tavrio://rewards?join=${group}`),
    say(
      `أو أدخل كود المجموعة في «نقاطي ومكافآتي»: ${group}`,
      `Or enter this group code in “My points and rewards”: ${group}`,
    ),
  ].join('\n');
