/*
 * Presents the details of one project, followed by a card for each listing that is linked to it.
 * It loads nothing itself: the caller passes in the parsed page. Optional details are left out one
 * by one when they are empty, so a sparse project still gives a tidy card. The button of a unit
 * leaves this screen for the listing's own route.
 */
import { useRouter } from 'expo-router';

import { egp } from '@/core/amounts';
import type { ProjectPage } from '@/core/wire/propertyMarket';
import { Section } from '@/kit/content/Section';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { joined } from '@/locale/joined';

import { placeText } from './placeText';

/** A developer's project, and the units on offer in it. */
export function Project({ page: { project, listings } }: { page: ProjectPage }) {
  // A price of 0 means that it isn't known. With `priceFrom` 1000000 and `priceTo` 0 only the
  // lower price is shown; with `priceFrom` 0 the whole line is dropped, even if there is a
  // `priceTo`.
  const { name, developer, location, unitTypes, priceFrom, priceTo, delivery, about } = project;
  // `placeText` gives an empty string when both city and governorate are empty. The filter in the
  // second line drops that, or an empty developer, so that no separator is left hanging.
  return (
    <>
      <Section>
        <Text userContent weight="bold" size={18}>
          {name}
        </Text>
        <Text userContent color={colors.ink2}>
          {[developer, placeText(project)].filter(Boolean).join(' · ')}
        </Text>
        {location ? <Text userContent>{location}</Text> : null}
        {unitTypes ? <Text>{`الوحدات: ${asWritten(unitTypes)}`}</Text> : null}
        {priceFrom > 0 ? (
          <Text weight="bold">
            {priceTo > 0
              ? `الأسعار المعلنة: من ${egp(priceFrom)} إلى ${egp(priceTo)}`
              : `الأسعار المعلنة: من ${egp(priceFrom)}`}
          </Text>
        ) : null}
        {delivery ? <Text>{`التسليم: ${asWritten(delivery)}`}</Text> : null}
        {about ? <Text userContent>{about}</Text> : null}
        {project.demo ? (
          <Text size={12} color={colors.red}>
            مثال تطوير — لا يظهر في الإنتاج.
          </Text>
        ) : null}
      </Section>
      <SectionTitle title={`وحدات معروضة في المشروع (${listings.length})`} />
      {listings.length ? (
        listings.map((unit) => <Unit key={unit.id} unit={unit} />)
      ) : (
        <Text color={colors.ink2}>
          لا إعلانات مرتبطة بعد. أصحاب الإعلانات يربطون وحداتهم من صفحة الإعلان.
        </Text>
      )}
    </>
  );
}

function Unit({ unit: { id, title, price, sub } }: { unit: ProjectPage['listings'][number] }) {
  // The id is a number but route parameters are text, hence the `String` below: 42 opens
  // "/listing/42". `push` keeps this screen in the history, so going back returns to the project.
  const router = useRouter();
  return (
    <Section>
      <Text userContent weight="bold" size={16}>
        {title}
      </Text>
      <Text userContent>{joined([egp(price), sub])}</Text>
      <Button
        outline
        title="عرض الإعلان"
        onPress={() => router.push({ pathname: '/listing/[id]', params: { id: String(id) } })}
      />
    </Section>
  );
}
