/*
 * Loads the service kinds, the member's requests and the partner flag in one resource, and shows
 * either the list of services or one order form above the lookup boxes and the requests.
 * `openForm` decides between list and form, and `showForm` is the way from one to the other.
 * Orders, lookups, request cards and offers share one action tied to that resource, so their
 * errors and notices meet in the footer.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { Comms } from '@/core/accountApi';
import { readPartnerServices } from '@/core/wire/partnerServices';
import { Section } from '@/kit/content/Section';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Feedback, Loaded } from '@/kit/data/states';
import { useActionWithReload } from '@/kit/data/useActionWithReload';
import { useResource } from '@/kit/data/useResource';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { hasKey } from '@/lib/collections';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { ImeiBox, VinBox } from './LookupBoxes';
import { initialDetails, servicesFor } from './model';
import { Offers } from './Offers';
import { OrderForm } from './OrderForm';
import { RequestCard } from './RequestCard';
import { ServiceList } from './ServiceList';

/**
 * `kind` and `vertical` are plain strings, and empty means no choice. A `kind` that the loaded
 * services lack also leads to the list.
 */
interface CustomerViewProps {
  /** The kind of service that is open at first; empty for the list of all. */
  kind: string;
  /**
   * Undefined when the member did not come from a listing. It goes into the order as `listing` and
   * tells the service list whether it is shown for one.
   */
  listingId: number | undefined;
  /** Limits the services to this category; empty for all. */
  vertical: string;
}

/** Lets members order and follow inspections, and look up the number of a car or a phone. */
export function CustomerView({ kind, listingId, vertical }: CustomerViewProps) {
  const router = useRouter();
  const services = useResource(() => Comms.services().then(readPartnerServices));
  // One action for the whole screen: the `'create'` key lets the form show its own progress, while
  // the error and notice below belong to whichever step ran.
  const action = useActionWithReload(services);
  // The prop sets only the first state; a later change of `kind` does not move an open form. The
  // kind and its initial details are kept together so that a form never starts with the details of
  // another service.
  const [openForm, setOpenForm] = useState({ kind, initial: {} });
  const scrollView = useRef<ScrollView>(null);
  const { error, notice } = action;

  /** Opens the form of a service, or the list again if `next` is empty, and scrolls to the top. */
  function showForm(next: string) {
    // The form is keyed by its kind, so a new kind mounts a fresh form that takes up these
    // details. An empty kind matches no service, which brings the list back.
    setOpenForm({ kind: next, initial: initialDetails(next) });
    // The list and the form share one scroll view, so without this a form could open at the
    // position where the list was left. The ref may be empty, hence `?.`.
    scrollView.current?.scrollTo({ y: 0, animated: false });
  }

  // `vertical` also picks the extras: 'cars' shows only the VIN box, 'mobiles' or 'electronics'
  // only the IMEI box, an empty value both, and any other value neither. The grading standard
  // needs the `refurb_grade` service and is left out for cars.
  return (
    <Loaded of={services}>
      {({ kinds, partner, refurbStandard, requests }) => (
        <ScreenBody
          scrollRef={scrollView}
          footer={error || notice ? <Feedback error={error} notice={notice} /> : null}
        >
          {partner ? (
            <Button
              outline
              title="طلبات الفحص المسندة إليّ (شريك)"
              onPress={() => router.push('/partner-services?as=partner')}
            />
          ) : null}
          {hasKey(kinds, openForm.kind) ? (
            <OrderForm
              key={openForm.kind}
              kind={kinds[openForm.kind]!}
              listingId={listingId}
              initial={openForm.initial}
              busy={action.busyWith('create')}
              onSend={(readDetails) => {
                // `kind` and `listing` are fixed at the press, from the form that is open then.
                const order = { action: 'create', kind: openForm.kind, listing: listingId };
                // The details are read when `send` is called, not when it is created, so reading
                // them is part of the action.
                const send = () => Comms.serviceAction({ ...order, details: readDetails() });
                // The key has to equal the one in `busyWith('create')` above, or the form would
                // not show that its order is being sent.
                return action.runAndReload('create', send, ORDER_SENT);
              }}
              onBack={() => showForm('')}
            />
          ) : (
            <ServiceList
              services={servicesFor(kinds, vertical)}
              forListing={listingId !== undefined}
              onChoose={showForm}
            />
          )}
          {!vertical || vertical === 'cars' ? <VinBox action={action} /> : null}
          {!vertical || vertical === 'mobiles' || vertical === 'electronics' ? (
            <ImeiBox action={action} />
          ) : null}
          {hasKey(kinds, 'refurb_grade') && vertical !== 'cars' ? (
            <Section title="معيار «مجدد معتمد» من تافريو">
              {refurbStandard.map(({ grade, label, rules }) => (
                <Text
                  key={grade}
                >{`• ${grade} — ${translate(label)}: ${joined(rules, say('، ', ', '))}`}</Text>
              ))}
            </Section>
          ) : null}
          {requests.length ? <SectionTitle title={say('طلباتي', 'My requests')} /> : null}
          {requests.map((request) => (
            <RequestCard key={request.id} request={request} action={action}>
              <Offers request={request} action={action} />
            </RequestCard>
          ))}
        </ScreenBody>
      )}
    </Loaded>
  );
}

/**
 * Declared below its use, which works because `onSend` reads it only after the module has loaded.
 */
const ORDER_SENT = 'أُرسل طلبك. سنتواصل معك للتنسيق ويصلك إشعار بكل تحديث.';
