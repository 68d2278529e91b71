import { useState } from 'react';

import { useCapabilities } from '@/core/capabilities';
import { commerce } from '@/core/commerceApi';
import { readStartedGroup } from '@/core/wire/shopper';
import type { ShopOffer } from '@/core/wire/shop/offer';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useSignedIn } from '@/kit/useSignedIn';
import { say } from '@/locale/say';
import { share } from '@/platform/share';

import { addToCart } from '../cart';
import { OfferBox } from './OfferBox';
import type { ProductPage } from './page';
import { pictureOf } from './ProductHead';
import { SampleForm } from './SampleForm';
import { SubscribeForm } from './SubscribeForm';

/** Everybody who sells the product. */
export function Offers({ page }: { page: ProductPage }) {
  const need = useSignedIn();
  const buying = useCapabilities().commerce !== false;
  const [form, setForm] = useState<{ kind: 'subscribe' | 'sample'; offer: ShopOffer }>();
  const { data, user, act, busyWith, onCart } = page;
  const picture = pictureOf(data);

  const add = (offer: ShopOffer) =>
    act(
      `cart ${offer.id}`,
      async () => {
        await addToCart(offer.id);
        onCart();
      },
      'أضيف إلى السلة.',
    );
  const startGroup = (offer: ShopOffer) =>
    act(
      `group ${offer.id}`,
      async () => {
        const { id } = await commerce
          .act('group.start', { offer: offer.id })
          .then(readStartedGroup);
        // A share sheet that is closed again is no failure.
        await share.text(invitation(offer.title, id)).catch(() => undefined);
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
      {data.offers.map((offer) => (
        <OfferBox
          key={offer.id}
          offer={offer}
          governorate={data.governorate}
          picture={offer.image !== '' && offer.image !== picture}
          buying={buying}
          own={offer.seller === user}
          busyWith={(what) => busyWith(`${what} ${offer.id}`)}
          onAdd={() => need(() => void add(offer))}
          onGroup={() => need(() => void startGroup(offer))}
          onSubscribe={() => need(() => setForm({ kind: 'subscribe', offer }))}
          onSample={() => need(() => setForm({ kind: 'sample', offer }))}
        />
      ))}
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
      `Join my group on Tavrio so that we unlock the special price of ${title}.`,
    ),
    say(`افتح: tavrio://rewards?join=${group}`, `Open: tavrio://rewards?join=${group}`),
    say(
      `أو أدخل كود المجموعة في «نقاطي ومكافآتي»: ${group}`,
      `Or enter the group’s code under “My points and rewards”: ${group}`,
    ),
  ].join('\n');
