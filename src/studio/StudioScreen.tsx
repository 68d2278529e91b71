/*
 * Loads the studio's document for a signed-in member and shows one of its sections at a time.
 * `OwnStudio` gathers the document, the actions, the filter and the form into one `StudioContext`,
 * from which the sections read instead of receiving props. The address of the page feeds two
 * things: the catalogue's filter at the start and after a new link, and the report that an offer
 * was viewed.
 */
import { useFocusEffect } from 'expo-router';
import { useEffect, useMemo, useState } from 'react';

import { trackProduct } from '@/core/events';
import { selectedMarket } from '@/core/settings';
import type { StudioState } from '@/core/wire/studio/document';
import type { SessionUser } from '@/core/wire/user';
import { useDocument } from '@/kit/data/useDocument';
import { makeEdit, useFormOver } from '@/kit/forms/FormOver';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Sections } from '@/kit/frames/Sections';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { useSection } from '@/kit/frames/useSection';
import { studioReminders } from '@/notifications/reminderPlans';
import { useDeviceReminders } from '@/notifications/useDeviceReminders';
import { forgetUnconfirmed, studioWithCart } from '@/shop/cart';

import { PreviewNote } from './PreviewNote';
import { SECTIONS } from './sections';
import { StudioContext, type CatalogFilter, type Studio } from './studio';

/** The page for buying and selling in the shops' catalogue. */
export function StudioScreen() {
  return (
    <MemberScreen title="المتاجر والكتالوج" scroll={false} guestIntro={<PreviewNote />}>
      {(me) => <OwnStudio me={me} />}
    </MemberScreen>
  );
}

function OwnStudio({ me }: { me: SessionUser }) {
  const { document, act, send, newest, getRecent, busy, busyWith, error, clearMessages } =
    useDocument(studioWithCart);
  const [section, setSection] = useSection(SECTIONS, 'catalog', clearMessages);
  const [filter, setFilter] = useFilter();
  const form = useFormOver(PHOTO_FIELDS);
  const reminderError = useDeviceReminders('studio', document.data, studioReminders);
  useViewTracking(document.data);
  // The function comes from a module and is the same at each render. An inline function would make
  // the effect run again after every render, not just on focus.
  useFocusEffect(forgetUnconfirmed);

  // Gives lookups by id without searching the list. It is empty until the document has loaded.
  const offers = useMemo(
    () => new Map(document.data?.offers.map((offer) => [offer.id, offer])),
    [document.data],
  );

  // Leaves out `state` and `edit`, which need a loaded document and are added where `Sections`
  // hands one over.
  const shared: Omit<Studio, 'state' | 'edit'> = {
    me,
    act,
    send,
    newest,
    busy,
    busyWith,
    offers,
    filter,
    setFilter,
    show: setSection,
    open: form.open,
    reload: document.reload,
  };
  // An error of the document hides one of the reminders, as only one is shown. The form's element
  // sits inside the context, so its content can use the studio too.
  return (
    <Sections
      of={SECTIONS}
      section={section}
      onOpen={setSection}
      counts={{ cart: document.data?.cart.length ?? 0 }}
      note={<PreviewNote />}
      document={document}
      error={error || reminderError}
    >
      {(state, sectionElement) => (
        <StudioContext value={{ ...shared, state, edit: makeEdit(form.open, state, getRecent) }}>
          {sectionElement}
          {form.element}
        </StudioContext>
      )}
    </Sections>
  );
}

/** The catalogue's filter. The product and country of the address apply until the user changes them. */
function useFilter() {
  const { product, seller = '', country } = useRouteParams('product', 'seller', 'country');
  // The address is kept beside the filter to tell a new link from a change by the user.
  const [{ address, filter }, setState] = useState(() => ({
    address: { product, country },
    filter: {
      search: '',
      productId: product || '',
      companyId: seller,
      country: country || selectedMarket(),
      condition: '',
    },
  }));
  // A link can open the page again with another product or country, which then replaces the filter's.
  const isNewAddress = address.product !== product || address.country !== country;
  // Setting state while rendering makes React render again at once, before the old filter reaches
  // the screen. The new address must be stored in the same call, or this condition would stay true
  // and the rendering would never end. A link with another product but no country replaces
  // `productId` and keeps the country and the search text.
  if (isNewAddress) {
    setState({
      address: { product, country },
      filter: {
        ...filter,
        productId: product || filter.productId,
        country: country || filter.country,
      },
    });
  }
  // Builds on the latest state, so two changes in a row both count.
  const change = (changes: Partial<CatalogFilter>) =>
    setState((state) => ({ ...state, filter: { ...state.filter, ...changes } }));
  return [filter, change] as const;
}

/** Reports once that the offer in the address was viewed. */
function useViewTracking(state: StudioState | null): void {
  const { offer, campaign, trace } = useRouteParams('offer', 'campaign', 'trace');
  // False until the document has loaded, so an unknown offer is never reported. As a boolean it
  // stays equal when the document reloads, and the effect doesn't report the same view again.
  const offerExists = state?.offers.some(({ id }) => id === offer) ?? false;
  useEffect(() => {
    if (offer && offerExists) trackProduct(offer, 'view', campaign, trace);
  }, [offer, offerExists, campaign, trace]);
}

const PHOTO_FIELDS = [{ key: 'image', label: 'اختيار صورة من الجهاز' }];
