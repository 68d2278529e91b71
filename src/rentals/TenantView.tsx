/*
 * Loads the tenant's applications together with the listing, if one is given, and decides from
 * them whether to show the form. Sending goes from the draft through `action`, which reloads the
 * data; the new application's card then takes the place of the form. The draft lives here and not
 * in the form, so its entries survive while the form is hidden. Without a listing, the page shows
 * just the applications and, for an owner, a link to those received.
 */
import { useRouter } from 'expo-router';
import FileText from 'lucide-react-native/icons/file-text';
import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { Comms } from '@/core/accountApi';
import { readRentals } from '@/core/wire/rentals';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import { useActionWithReload } from '@/kit/data/useActionWithReload';
import { useResource } from '@/kit/data/useResource';
import { ScreenBody } from '@/kit/frames/Screen';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { asWritten } from '@/lib/ltr';
import { say } from '@/locale/say';

import { ApplicationCard } from './ApplicationCard';
import { ApplicationForm } from './ApplicationForm';
import { TenantActions } from './TenantActions';
import { useApplicationForm } from './useApplicationForm';

/** Lets a tenant apply for a home, add documents, and follow the decision of its owner. */
export function TenantView({ listingId }: { listingId: number | undefined }) {
  const router = useRouter();
  const rentals = useResource(() => Comms.rentals(listingId).then(readRentals));
  const action = useActionWithReload(rentals);
  // Must stay in this component: `ApplicationForm` is unmounted after sending, and the form has to
  // come back filled in when the tenant withdraws.
  const draft = useApplicationForm();
  const scrollView = useRef<ScrollView>(null);
  /** The data on screen when the form was sent. The form stays hidden until newer data arrives. */
  const [dataWhenSent, setDataWhenSent] = useState<unknown>();
  const { error, notice } = action;

  async function apply() {
    // The reload follows `send` and may fail by itself, so the sent state is recorded inside it,
    // not after the whole action.
    const send = async () => {
      await Comms.rentalAction({ action: 'apply', listing: listingId, ...draft.body() });
      // Reached only if the request succeeded; after a refusal the form stays open for correction.
      // `rentals` is the value of the render in which the button was pressed, so this stores the
      // data that was on screen then.
      setDataWhenSent(rentals.data);
    };
    // The application now replaces the form: this scrolls up to its button for documents.
    if (await action.runAndReload('apply', send, APPLICATION_SENT)) {
      scrollView.current?.scrollTo({ y: 0, animated: false });
    }
  }

  return (
    <Loaded of={rentals}>
      {({ applications, listing }) => {
        // Without a listing, `eligible` is false, so no form is offered.
        const { eligible = false, mine = false, title = '' } = listing ?? {};
        // Compared by identity. If data A is on screen when the form is sent, A is stored and the
        // form is hidden; once a reload brings B, the list of applications decides instead. If the
        // reload fails, A remains and so does the hiding. A withdrawn application doesn't count,
        // so the tenant can apply again.
        const hasApplied =
          dataWhenSent === rentals.data ||
          applications.some(
            ({ listing_id, status }) => listing_id === listingId && status !== 'withdrawn',
          );
        // All three must hold. The owner of an eligible home, for example, gets the button to its
        // applications in place of the form.
        const canApply = eligible && !mine && !hasApplied;
        return (
          <ScreenBody
            scrollRef={scrollView}
            footer={
              canApply || error || notice ? (
                <>
                  <Feedback error={error} notice={notice} />
                  {canApply ? (
                    <Button
                      title="إرسال الطلب"
                      busy={action.busyWith('apply')}
                      onPress={() => void apply()}
                    />
                  ) : null}
                </>
              ) : null
            }
          >
            {listing && !eligible ? (
              <Text weight="medium">هذا الإعلان لا يقبل طلبات إيجار عبر تافريو.</Text>
            ) : null}
            {mine ? (
              <Button
                outline
                title="عرض الطلبات على هذا العقار"
                onPress={() =>
                  router.replace(`/rental-application?as=landlord&listing=${Number(listingId)}`)
                }
              />
            ) : null}
            {canApply ? (
              <Locked while={action.busyWith('apply')}>
                <ApplicationForm title={title} draft={draft} />
              </Locked>
            ) : null}
            {applications.length ? <SectionTitle title={say('طلباتي', 'My applications')} /> : null}
            {applications.length || listing ? null : (
              <Empty
                glyph={FileText}
                title="لا طلبات إيجار بعد."
                message="قدّم طلبك من صفحة العقار الذي يعجبك."
                action={
                  <Button
                    title="تصفح العقارات"
                    onPress={() =>
                      router.push({
                        pathname: '/(tabs)/categories',
                        params: { cat: 'real-estate' },
                      })
                    }
                  />
                }
              />
            )}
            {applications.map((application) => (
              <ApplicationCard
                key={application.id}
                application={application}
                action={action}
                title={application.listing_title}
                lead={
                  application.landlord_note ? (
                    <Text weight="medium">{`رسالة المالك: ${asWritten(application.landlord_note)}`}</Text>
                  ) : null
                }
              >
                <TenantActions application={application} action={action} />
              </ApplicationCard>
            ))}
            {listingId === undefined ? <ReceivedLink /> : null}
          </ScreenBody>
        );
      }}
    </Loaded>
  );
}

/** A link to the applications that the user has received. Owners open this page from the menu, too. */
function ReceivedLink() {
  const router = useRouter();
  // A separate request, independent of the tenant's own data. As long as it has brought no data,
  // or an empty list, no link is shown, so a failure here doesn't disturb the page.
  const { data } = useResource(() => Comms.landlord().then(readRentals));
  if (!data?.applications.length) return null;
  return (
    <Button
      outline
      title="طلبات الإيجار على عقاراتي"
      onPress={() => router.push('/rental-application?as=landlord')}
    />
  );
}

const APPLICATION_SENT = 'أُرسل طلبك لصاحب العقار. يمكنك إرفاق مستندات الآن.';
