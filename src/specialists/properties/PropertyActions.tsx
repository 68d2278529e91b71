/*
 * Renders the actions of one property according to who is looking. The owner can edit the unit's
 * details and follow up each guest with a viewing; others can request a viewing. Comparison, map,
 * area guide and advertiser profile are offered to both, the map and guide only with coordinates.
 * Forms open through the workspace, while pages open through the router.
 */
import { useRouter } from 'expo-router';

import type { SpecialistListing } from '@/core/wire/specialists/listings';
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { openExternal } from '@/kit/frames/links';
import { uniqueBy } from '@/lib/collections';
import { mapUrl } from '@/lib/mapUrl';

import { openAppointmentForm } from '../appointments/form';
import { useSpecialistWorkspace } from '../workspace';
import { openDetailsForm, openLeadForm } from './forms';

/**
 * PropertyCard takes the same props and passes them on unchanged.
 */
export interface PropertyCardProps {
  listing: SpecialistListing;
  /** The owner's details of the unit, and their notes on visitors. */
  details: PropertyUnit | undefined;
  compared: boolean;
  /**
   * Reports the press; the list of chosen properties is held by PropertiesSection, which sends the
   * new `compared` back down.
   */
  onCompare: () => void;
}

/** The buttons of a property, for its owner or for a visitor. */
export function PropertyActions({ listing, details, compared, onCompare }: PropertyCardProps) {
  const router = useRouter();
  const workspace = useSpecialistWorkspace();
  const { id, city = '', owner, lat, lng } = listing;
  const isOwner = owner === workspace.me.id;
  const { appointments } = workspace.state;
  // Inside the filter, `listing` is the appointment's listing id and hides the prop of the same
  // name.
  const viewings = appointments.filter(({ listing, kind }) => listing === id && kind === 'viewing');
  // A guest with several viewings gets one follow-up button. For visitors the list is empty, so no
  // guest names are shown to them.
  const guestViewings = isOwner ? uniqueBy(viewings, ({ guest }) => guest) : [];
  // Coordinates are compared with null because 0 is a valid latitude or longitude. They are turned
  // into text for the route's parameters.
  return (
    <>
      {isOwner ? (
        <Button
          title="بيانات الوحدة والتوافر"
          onPress={() => openDetailsForm(workspace, listing, details)}
        />
      ) : (
        <Button title="طلب موعد معاينة" onPress={() => openAppointmentForm(workspace, listing)} />
      )}
      <SmallButtons>
        {guestViewings.map((viewing) => (
          <SmallButton
            key={viewing.id}
            title={`متابعة العميل: ${viewing.guestName}`}
            onPress={() => openLeadForm(workspace, viewing, details)}
          />
        ))}
        <SmallButton
          title={compared ? 'إزالة من المقارنة' : 'أضف للمقارنة (حتى 3)'}
          onPress={onCompare}
        />
        {lat !== null && lng !== null ? (
          <>
            <SmallButton
              title="الموقع والخريطة"
              onPress={() => openExternal(mapUrl({ lat, lng }))}
            />
            <SmallButton
              opensPage
              title="دليل المنطقة والخدمات القريبة"
              onPress={() =>
                router.push({
                  pathname: '/area-guide',
                  params: { lat: String(lat), lng: String(lng), title: city },
                })
              }
            />
          </>
        ) : null}
        <SmallButton
          opensPage
          title="ملف المعلن العقاري"
          onPress={() => router.push(`/broker?owner=${owner}`)}
        />
      </SmallButtons>
    </>
  );
}
