/*
 * Lists the offers of a product and connects each card to the page's actions. Buying, starting a
 * group, subscribing and ordering a sample all begin here, and the last two open a form below the
 * list. Progress is kept by the page under a key for each action, so one card can be busy while
 * the others are not.
 */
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
import { canBuy, isOwn, offerInBar, type ProductPage } from './productPage';
import { SampleForm } from './SampleForm';
import { SubscribeForm } from './SubscribeForm';
import { useAddToCart } from './useAddToCart';

export function Offers({ page }: { page: ProductPage }) {
  const signInFirst = useSignInFirst();
  // One state for both forms, so at most one is open at a time. It keeps the offer along with the
  // kind, because the form is rendered outside the cards; `undefined` closes it.
  const [shownForm, setShownForm] = useState<{ kind: 'subscribe' | 'sample'; offer: ShopOffer }>();
  const { add, isAdding } = useAddToCart(page);
  const { data, shopOpen, act, busyWith } = page;

  // The key contains the offer's id and must match the one given to `busyWith` below, or the wrong
  // card, or none, would show progress.
  const startGroup = (offer: ShopOffer) =>
    act(
      `group ${offer.id}`,
      async () => {
        // The group has to exist before anything is shared, since the invitation carries its id.
        const { id } = await commerce
          .act('group.start', { offer: offer.id })
          .then(readStartedGroup);
        // A failed share is reported here and goes no further. The group has already been started,
        // so the action as a whole still counts as done.
        await share.text(invitationText(offer.title, id)).catch(notifyError);
      },
      'شارك الرابط؛ يُفتح السعر عند انضمام العدد المطلوب.',
    );

  // A card gets `add` only if the bar under the page has no offer and this offer can be bought.
  // The other actions go through `signInFirst`.
  return (
    <>
      {shopOpen ? null : (
        <Text size={13} color={colors.ink2}>
          الشراء داخل تافريو غير مفعّل بعد؛ تواصل مع المتجر مباشرة.
        </Text>
      )}
      <LazyRows items={data.offers} rowHeight={290}>
        {(offer) => (
          <OfferBox
            key={offer.id}
            offer={offer}
            governorate={data.governorate}
            shopOpen={shopOpen}
            isOwn={isOwn(page, offer)}
            add={!offerInBar(page) && canBuy(page, offer) ? () => add(offer) : undefined}
            adding={isAdding(offer)}
            startingGroup={busyWith(`group ${offer.id}`)}
            onGroup={() => signInFirst(() => void startGroup(offer))}
            onSubscribe={() => signInFirst(() => setShownForm({ kind: 'subscribe', offer }))}
            onSample={() => signInFirst(() => setShownForm({ kind: 'sample', offer }))}
          />
        )}
      </LazyRows>
      {shownForm?.kind === 'subscribe' ? (
        <SubscribeForm
          page={page}
          offer={shownForm.offer}
          onClose={() => setShownForm(undefined)}
        />
      ) : null}
      {shownForm?.kind === 'sample' ? (
        <SampleForm page={page} offer={shownForm.offer} onClose={() => setShownForm(undefined)} />
      ) : null}
    </>
  );
}

/**
 * The group's id appears twice: in the link, and as a code that can be typed in. Each line is
 * given in Arabic and in English.
 */
const invitationText = (title: string, groupId: string) =>
  [
    say(
      `انضم لمجموعتي على تافريو لنفتح سعر ${title} الخاص.`,
      `Join my group on Tavrio to unlock the special price for ${title}.`,
    ),
    say(`افتح: tavrio://rewards?join=${groupId}`, `Open: tavrio://rewards?join=${groupId}`),
    say(
      `أو أدخل كود المجموعة في «نقاطي ومكافآتي»: ${groupId}`,
      `Or enter this group code in “My points and rewards”: ${groupId}`,
    ),
  ].join('\n');
