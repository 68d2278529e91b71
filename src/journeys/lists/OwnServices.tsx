/*
 * Lists the user's own listings that could offer a service, with the names of the services already
 * enabled. The button on a card opens the settings form for that listing through `goTo`, while the
 * footer leaves this page for the publish tab.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';

import { Card } from '@/kit/content/Card';
import { CardList } from '@/kit/content/CardList';
import { Button } from '@/kit/controls/Button';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { joined } from '@/locale/joined';

import { eligibleKinds, journeyKind } from '../kinds';
import { settingsOf } from '../useJourneys';
import type { JourneyListProps } from './listProps';

/** The user's own listings, with the services that each one offers. */
export function OwnServices({ state, me, goTo, top }: JourneyListProps & { top: ReactNode }) {
  const router = useRouter();
  // A listing that matches no kind is left out, because its settings form would have no service to
  // choose.
  const ownListings = state.listings.filter(
    ({ owner, category, subSlug }) => owner === me && eligibleKinds(category, subSlug).length > 0,
  );
  return (
    <CardList
      items={ownListings}
      keyOf={({ id }) => id}
      header={
        <>
          {top}
          <Text color={colors.ink2}>فعّل أنواع الطلبات وحدد شروطها وسعتها لكل إعلان تملكه.</Text>
        </>
      }
      footer={<Button title="إضافة إعلان لخدمتك" onPress={() => router.push('/(tabs)/publish')} />}
    >
      {({ id, title }) => {
        // A listing without settings counts as having no services: its card shows just the title
        // and the button, which is how the owner sets it up for the first time.
        const kindIds = settingsOf(state, id)?.enabled ?? [];
        return (
          <Card about={title}>
            <Text userContent weight="bold" size={16}>
              {title}
            </Text>
            {kindIds.length ? (
              <Text userContent size={13} color={colors.ok}>
                {joined(kindIds.map((kindId) => journeyKind(kindId)?.name))}
              </Text>
            ) : null}
            <Button
              outline
              title="إعداد الخدمات والتوفر"
              onPress={() => goTo({ form: { name: 'configure', listingId: id } })}
            />
          </Card>
        );
      }}
    </CardList>
  );
}
