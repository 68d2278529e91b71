/*
 * Lists the prices of new cars, narrowed by an optional make and model. A choice goes both into
 * state, which redraws the pickers, and into a ref, which the loader reads when it runs. Each
 * loaded item becomes a card with its price and a button that opens the loan section with that
 * price filled into the route.
 */
import { useRouter } from 'expo-router';
import Car from 'lucide-react-native/icons/car';
import { useRef, useState } from 'react';

import { MakeModel } from '@/classifieds/MakeModel';
import { egp } from '@/core/amounts';
import { vtGet } from '@/core/topics';
import { readNewCarPrices, type NewCarPrice } from '@/core/wire/autos';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { ltr } from '@/lib/ltr';
import { translate } from '@/locale/translate';

export function NewCarPrices() {
  const [car, setCar] = useState({ make: '', model: '' });
  // A ref, because a dependency of `useResource` would clear the old list before the new one has loaded.
  const query = useRef(car);
  // The loader reads `query.current` when it is called, not when it is created, so a reload sends
  // the latest choice.
  const prices = useResource(async () =>
    readNewCarPrices(await vtGet('autos', 'new-prices', query.current)),
  );

  // The ref must be written before the reload. `setCar` changes `car` only in the next render, so
  // a request built from the state here would still carry the previous choice.
  function choose(next: typeof car): void {
    query.current = next;
    setCar(next);
    void prices.reload();
  }

  return (
    <>
      <MakeModel {...car} anyMake="كل الماركات" anyModel="كل الموديلات" onChange={choose} />
      <Loaded
        of={prices}
        isEmpty={({ items }) => !items.length}
        empty={<Empty glyph={Car} title="لا أسعار منشورة لهذا الاختيار بعد." />}
      >
        {({ items, note }) => (
          <>
            {items.map((item) => (
              <Price key={item.id} item={item} />
            ))}
            <Text size={12} color={colors.ink2}>
              {note}
            </Text>
          </>
        )}
      </Loaded>
    </>
  );
}

function Price({ item }: { item: NewCarPrice }) {
  const { make, model, trim, year, price, updated_at, note } = item;
  const router = useRouter();
  // Route parameters are text, so a price of 1295000 travels as '1295000'.
  const params = { section: 'loan', price: String(price) };
  // Empty parts drop out before joining, so a car without a trim gets no stray space at the end.
  const name = [make, model, trim].filter(Boolean).map(translate).join(' ');
  // The first ten characters of an ISO timestamp are its date, without the time.
  const updated = `آخر تحديث ${ltr(updated_at.slice(0, 10))}`;
  return (
    <Section>
      <Box style={ui.between}>
        <Text userContent weight="bold" size={16} style={styles.name}>
          {name}
        </Text>
        <Text color={colors.ink2}>{String(year)}</Text>
      </Box>
      <Text weight="black" size={22} color={colors.navy}>
        {egp(price)}
      </Text>
      <Text size={12} color={colors.ink2}>
        {/* `Text` translates one text, but not two that are joined. */}
        {note ? `${translate(updated)} · ${translate(note)}` : updated}
      </Text>
      <ItemNameContext value={name}>
        <Button
          outline
          title="احسب القسط"
          onPress={() => router.push({ pathname: '/auto-tools', params })}
        />
      </ItemNameContext>
    </Section>
  );
}

const styles = { name: { flex: 1 } } as const;
