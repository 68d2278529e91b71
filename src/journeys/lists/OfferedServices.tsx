/*
 * Shows what other users offer, one card for each listing and one button for each service. It
 * starts from the service settings and looks up the listing for each, so a listing without
 * settings doesn't appear. The filters live in `page` and change through `goTo`; pressing a
 * service opens the request form for that listing and kind.
 */
import SearchX from 'lucide-react-native/icons/search-x';
import type { ReactNode } from 'react';

import { Card } from '@/kit/content/Card';
import { CardList } from '@/kit/content/CardList';
import { Button } from '@/kit/controls/Button';
import { Picker } from '@/kit/controls/Picker';
import { Empty } from '@/kit/data/states';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { journeyKind, JOURNEY_KINDS } from '../kinds';
import type { JourneyListProps } from './listProps';

/** The services that others offer on their listings. */
export function OfferedServices({
  state,
  me,
  page,
  goTo,
  top,
}: JourneyListProps & { top: ReactNode }) {
  // An empty `kind` and a `listingId` of 0 mean no filter. The first item of the picker and the
  // button in the footer set these values.
  const { kind, listingId } = page;
  // `flatMap` filters and maps in one pass: an empty array drops the settings, an array of one
  // adds an offer.
  const offers = state.journeys.settings.flatMap((settings) => {
    if (settings.owner === me) return [];
    if (listingId && settings.listing !== listingId) return [];
    const listing = state.listings.find(({ id }) => id === settings.listing);
    const kindIds = settings.enabled.filter((id) => !kind || id === kind);
    // An id without a known kind becomes an empty array and so disappears.
    const kinds = kindIds.flatMap((id) => journeyKind(id) ?? []);
    // With `rental` and `repair` enabled, the filter `repair` leaves a card with one button, and
    // the filter `lesson` leaves no card.
    return listing && kinds.length ? [{ listing, kinds }] : [];
  });
  return (
    <CardList
      items={offers}
      keyOf={({ listing }) => listing.id}
      header={
        <>
          {top}
          <Picker
            label="نوع الخدمة"
            value={kind}
            items={KINDS}
            onChange={(next) => goTo({ kind: next })}
          />
        </>
      }
      empty={
        <Empty
          glyph={SearchX}
          title="لا توجد خدمة مفعّلة ضمن الاختيار الحالي. يستطيع صاحب الإعلان تفعيلها من «إعلاناتي والخدمات»."
        />
      }
      footer={
        listingId ? (
          <Button
            outline
            title="عرض الخدمات في كل الإعلانات"
            onPress={() => goTo({ listingId: 0 })}
          />
        ) : null
      }
    >
      {({ listing, kinds }) => (
        <Card about={listing.title}>
          <Text userContent weight="bold" size={16}>
            {listing.title}
          </Text>
          {listing.city ? <Text color={colors.ink2}>{listing.city}</Text> : null}
          {kinds.map((offeredKind) => (
            <Button
              key={offeredKind.id}
              outline
              title={offeredKind.name}
              onPress={() =>
                goTo({ form: { name: 'request', listingId: listing.id, kind: offeredKind } })
              }
            />
          ))}
        </Card>
      )}
    </CardList>
  );
}

/**
 * Built once from the table of kinds, so the picker also lists services that nobody offers at the
 * moment.
 */
const KINDS = [
  { value: '', label: 'كل الخدمات' },
  ...JOURNEY_KINDS.map(({ id, name }) => ({ value: id, label: name })),
];
