/*
 * Shows the result of a parts search: the cross-referenced numbers that were included, one card
 * for each offer or an empty state, and a closing note. Each card shows how well the part fits and
 * opens its listing. The list holds no state and sends no requests, so whoever renders it decides
 * when the result changes.
 */
import { useRouter } from 'expo-router';
import Wrench from 'lucide-react-native/icons/wrench';

import { egp } from '@/core/amounts';
import type { PartFitment, PartOffer, PartsResult } from '@/core/wire/autos';
import { Pill } from '@/kit/content/Pill';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Empty } from '@/kit/data/states';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { hasKey } from '@/lib/collections';
import { ltr } from '@/lib/ltr';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

export function PartsList({ parts: { crossrefs, items, note } }: { parts: PartsResult }) {
  return (
    <>
      {crossrefs.length ? (
        <Text size={13}>{`أرقام مقابلة مشمولة: ${crossrefs.map(ltr).join('، ')}`}</Text>
      ) : null}
      {items.length ? (
        items.map((offer) => <Offer key={offer.id} offer={offer} />)
      ) : (
        <Empty glyph={Wrench} title="لا قطع مطابقة حاليًا." />
      )}
      {note ? (
        <Text size={12} color={colors.ink2}>
          {note}
        </Text>
      ) : null}
    </>
  );
}

/**
 * The badges answer two separate questions. `fitment` tells whether the part suits the car:
 * 'structured' gives the green pill, and any other non-empty value gives the grey one that asks
 * the buyer to check with the seller. `partMatch` tells how the number was matched. The row is
 * left out when both are empty, so it adds no gap.
 */
function Offer({ offer }: { offer: PartOffer }) {
  const router = useRouter();
  const { id, title, price, city, partNumber, fitment, partMatch, fits } = offer;
  return (
    <Section>
      <Text userContent weight="bold" size={16}>
        {title}
      </Text>
      <Text userContent>{joined([egp(price), city])}</Text>
      {partNumber ? <Text size={13}>{`رقم القطعة: ${ltr(partNumber)}`}</Text> : null}
      {fitment || partMatch ? (
        <Box style={styles.badges}>
          {fitment === 'structured' ? <Pill tone="green" label="✓ توافق مؤكد" /> : null}
          {fitment && fitment !== 'structured' ? (
            <Pill tone="grey" label="توافق نصي — تحقق من البائع" />
          ) : null}
          {hasKey(MATCHES, partMatch) ? <Pill label={MATCHES[partMatch]} /> : null}
        </Box>
      ) : null}
      {fits.length ? (
        <Text userContent size={13} color={colors.ink2}>
          {say('يناسب: ', 'Fits: ') + fits.map(carText).join(say('، ', ', '))}
        </Text>
      ) : null}
      <Button
        outline
        title="عرض الإعلان"
        onPress={() => router.push({ pathname: '/listing/[id]', params: { id: String(id) } })}
      />
    </Section>
  );
}

/** "هيونداي إلنترا 2016–2020" */
function carText({ make, model, yearFrom, yearTo }: PartFitment): string {
  // An open end is drawn as an ellipsis: from 2016 without a last year gives "2016–…". With
  // neither year the text is empty and is filtered out below.
  const years = yearFrom || yearTo ? ltr(`${yearFrom || '…'}–${yearTo || '…'}`) : '';
  return [translate(make), translate(model), years].filter(Boolean).join(' ');
}

/**
 * The keys are the `partMatch` values that get a pill. `hasKey` is checked before the lookup, so a
 * value without an entry here shows no pill rather than an empty one.
 */
const MATCHES = { exact: 'نفس الرقم', crossref: 'رقم مقابل', text: 'مذكور في الوصف' };

const styles = { badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } } as const;
