import { useEffect, useMemo, useState } from 'react';

import { studio } from '@/core/documents';
import { trackProduct } from '@/core/events';
import { useSession } from '@/core/SessionProvider';
import { selectedMarket } from '@/core/settings';
import type { StudioState } from '@/core/wire/studio/document';
import { useFormOver } from '@/kit/FormOver';
import { Footer, Screen, ScreenBody } from '@/kit/Screen';
import { AuthGate, Feedback, Loaded } from '@/kit/states';
import { Tabs, tabsOf } from '@/kit/Tabs';
import { useDocument } from '@/kit/useDocument';
import { useRouteParams } from '@/kit/useRouteParams';
import { useSection } from '@/kit/useSection';
import { studioReminders } from '@/notifications/reminderPlans';
import { useDeviceReminders } from '@/notifications/useDeviceReminders';

import { PreviewNote } from './PreviewNote';
import { StudioContext, type CatalogFilter, type Studio } from './studio';
import { TABS } from './tabs';

/** The shops' catalogue, to buy from and to sell in. */
export function StudioScreen() {
  const signedIn = useSession((session) => session.user !== null);
  return (
    <Screen title="المتاجر والكتالوج" scroll={false}>
      {signedIn ? (
        <OwnStudio />
      ) : (
        <ScreenBody>
          <PreviewNote />
          <AuthGate />
        </ScreenBody>
      )}
    </Screen>
  );
}

function OwnStudio() {
  const me = useSession((session) => session.user);
  const { document, act, send, busy, busyWith, error } = useDocument(studio, [me?.id]);
  const [tab, setTab] = useSection(TABS, 'catalog');
  const [filter, setFilter] = useFilter();
  const form = useFormOver(PHOTOS);
  const reminderFault = useDeviceReminders('studio', document.data, studioReminders);
  useViewed(document.data);

  const offers = useMemo(
    () => new Map(document.data?.offers.map((offer) => [offer.id, offer])),
    [document.data],
  );
  if (!me) return null;

  const shared: Omit<Studio, 'state'> = {
    me,
    act,
    send,
    busy,
    busyWith,
    offers,
    filter,
    setFilter,
    show: setTab,
    open: form.open,
    reload: document.reload,
  };
  const { Tab } = TABS[tab];
  const lines = document.data?.cart.length ?? 0;
  return (
    <>
      <Tabs
        value={tab}
        items={CHIPS.map((chip) =>
          chip.value === 'cart' ? { ...chip, label: `السلة (${lines})` } : chip,
        )}
        onChange={setTab}
      >
        <PreviewNote />
      </Tabs>
      <Loaded of={document}>
        {(state) => (
          <StudioContext value={{ ...shared, state }}>
            <Tab key={tab} />
            {form.over}
          </StudioContext>
        )}
      </Loaded>
      {/* Under the page, which doesn't move for it. */}
      <Footer>{error || reminderFault ? <Feedback error={error || reminderFault} /> : null}</Footer>
    </>
  );
}

/** What the address asks for counts until somebody chooses otherwise. */
function useFilter() {
  const { product, seller = '', country } = useRouteParams('product', 'seller', 'country');
  const [{ asked, filter }, setState] = useState<{
    asked: { product?: string; country?: string };
    filter: CatalogFilter;
  }>(() => ({
    asked: {},
    filter: { search: '', product: '', company: seller, country: selectedMarket(), condition: '' },
  }));
  if (asked.product !== product || asked.country !== country) {
    setState({
      asked: { product, country },
      filter: { ...filter, ...(product && { product }), ...(country && { country }) },
    });
  }
  const change = (next: Partial<CatalogFilter>) =>
    setState((now) => ({ ...now, filter: { ...now.filter, ...next } }));
  return [filter, change] as const;
}

/** Tells that the offer which led here was seen, once. */
function useViewed(state: StudioState | null): void {
  const { offer, campaign, trace } = useRouteParams('offer', 'campaign', 'trace');
  const isThere = state?.offers.some(({ id }) => id === offer) ?? false;
  useEffect(() => {
    if (offer && isThere) trackProduct(offer, 'view', campaign, trace);
  }, [offer, isThere, campaign, trace]);
}

const CHIPS = tabsOf(TABS);

const PHOTOS = [{ key: 'image', label: 'اختيار صورة من الجهاز' }];
