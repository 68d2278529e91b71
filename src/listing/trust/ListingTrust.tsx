/*
 * Shows a listing's badges, then buttons for a call with hidden numbers, inspection services and
 * rental applications, and last the protection plans. `servicesFor` decides which services are
 * offered, from the listing, the viewer and the capability flags, while the badges are fetched
 * separately. The section is left out when it would be empty, and the plans stand outside it
 * because they bring their own. Each button makes the viewer sign in before its action starts.
 */
import { useRouter } from 'expo-router';
import KeyRound from 'lucide-react-native/icons/key-round';
import PhoneCall from 'lucide-react-native/icons/phone-call';
import ScanSearch from 'lucide-react-native/icons/scan-search';

import { Comms } from '@/core/accountApi';
import { useCapabilities } from '@/core/capabilities';
import { useSession } from '@/core/SessionProvider';
import type { ListingDetail } from '@/core/wire/listing';
import { readBadges } from '@/core/wire/listingTrust';
import { Section } from '@/kit/content/Section';
import { ActionButton } from '@/kit/controls/ActionButton';
import { useAction } from '@/kit/data/useAction';
import { useQuietResource } from '@/kit/data/useResource';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Alert } from '@/kit/frames/Alert';
import { Box } from '@/kit/look/primitives';

import { servicesFor } from './model';
import { ProtectionPlans } from './ProtectionPlans';
import { TrustBadge } from './TrustBadge';

interface ListingTrustProps {
  listing: ListingDetail;
  mine: boolean;
}

/** The badges of a listing, and services that make buying it safer. */
export function ListingTrust({ listing, mine }: ListingTrustProps) {
  const { id, cat_slug: category } = listing;
  const router = useRouter();
  const signInFirst = useSignInFirst();
  // Only the call button uses this action; the other buttons just open pages.
  const callAction = useAction({ alerts: true });
  const signedIn = useSession((session) => session.user !== null);
  // The listing has only the number of its subcategory, but `servicesFor` needs the slug. If none
  // matches, the slug is undefined, counts as empty there, and no rental button shows.
  const sub = useSession(({ meta }) =>
    meta.cats.flatMap(({ subs }) => subs).find((sub) => sub.id === listing.sub_id),
  );
  const flags = useCapabilities();
  // A listing with an id of 0 or below gets no badge request and draws nothing.
  const hasId = id > 0;
  const { data: badges } = useQuietResource(
    async () => (hasId ? readBadges(await Comms.badges(id)).badges : []),
    [id],
  );
  // `signedIn` matters only for the plans; the other services are offered to signed-out viewers
  // too, whose press leads to sign-in.
  const { plans, inspection, rental, maskedCall } = servicesFor(
    { cat: category, sub: sub?.slug, phone: listing.phone },
    { mine, signedIn, flags },
  );
  // Stands below the hooks because React needs them to run in the same order on every render.
  if (!hasId) return null;

  const requestCall = () =>
    callAction.run(async () => {
      // The message comes after the awaited request, so a failed request never announces a call.
      await Comms.call(id);
      Alert.alert(
        'اتصال عبر تافريو',
        'سنتصل بك الآن من رقم تافريو ثم نوصلك بالمعلن. لن يرى أي منكما رقم الآخر.',
      );
    });

  return (
    <>
      {badges?.length || maskedCall || inspection || rental ? (
        <Section>
          {badges?.length ? (
            <Box style={styles.badges}>
              {badges.map((badge) => (
                <TrustBadge key={badge.kind} badge={badge} />
              ))}
            </Box>
          ) : null}
          {maskedCall ? (
            <ActionButton
              title="اتصال عبر تافريو (رقمك مخفي)"
              icon={PhoneCall}
              kind="outline"
              busy={callAction.busy}
              onPress={() => signInFirst(() => void requestCall())}
            />
          ) : null}
          {inspection ? (
            <ActionButton
              title={mine ? 'اطلب فحصًا معتمدًا وشارة لإعلانك' : 'خدمات الفحص والتوثيق قبل الشراء'}
              icon={ScanSearch}
              kind="outline"
              onPress={() =>
                signInFirst(() =>
                  router.push({
                    pathname: '/partner-services',
                    params: { listing: String(id), vertical: category },
                  }),
                )
              }
            />
          ) : null}
          {rental ? (
            <ActionButton
              title={mine ? 'طلبات الإيجار على هذا العقار' : 'قدّم طلب إيجار'}
              icon={KeyRound}
              kind="outline"
              onPress={() =>
                signInFirst(() =>
                  router.push({
                    pathname: '/rental-application',
                    params: { ...(mine && { as: 'landlord' }), listing: String(id) },
                  }),
                )
              }
            />
          ) : null}
        </Section>
      ) : null}
      {plans ? <ProtectionPlans listingId={id} /> : null}
    </>
  );
}

/**
 * Small badges share a line and wrap; one with an inspection or a report takes the full width and
 * so a line of its own.
 */
const styles = {
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
} as const;
