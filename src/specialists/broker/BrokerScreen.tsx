/*
 * Shows an advertiser's page, either that of the owner named in the route or, without one, the
 * user's own. The loaded specialists document supplies everything: the profile, the figures, the
 * visits that can be reviewed, the reviews and the listings. Each part is filtered by the same
 * owner id, and being that owner adds the editing buttons and the reply forms. Changes go out
 * through the document's `send` and `act`.
 */
import Building from 'lucide-react-native/icons/building';
import House from 'lucide-react-native/icons/house';
import UserRoundSearch from 'lucide-react-native/icons/user-round-search';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { SessionUser } from '@/core/wire/user';
import { Button } from '@/kit/controls/Button';
import { MenuSection } from '@/kit/controls/menu';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import type { LiveDocument } from '@/kit/data/useDocument';
import { useFormOver } from '@/kit/forms/FormOver';
import { confirm } from '@/kit/frames/Alert';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { translate } from '@/locale/translate';

import { useSpecialists } from '../useSpecialists';
import { BrokerProfileCard, Figures } from './BrokerProfileCard';
import { brokerForm } from './form';
import { ReviewCard, VisitReviewForm } from './Reviews';

/** The page of a property advertiser: profile, figures and visitors' reviews. */
export function BrokerScreen() {
  // The parameter arrives as text and is turned into a number, because ids are compared with
  // `===`: "7" becomes 7. An empty or missing one becomes undefined. It is also the key of
  // `Broker`, so moving from one advertiser to another starts with fresh forms instead of carrying
  // over a half-written review.
  const { owner } = useRouteParams('owner');
  return (
    <MemberScreen title="ملف المعلن العقاري" scroll={false}>
      {(me) => <Broker key={owner} me={me} ownerParam={owner ? Number(owner) : undefined} />}
    </MemberScreen>
  );
}

function Broker({ me, ownerParam }: { me: SessionUser; ownerParam: number | undefined }) {
  const specialists = useSpecialists();
  const { document, send, error } = specialists;
  // `ownerParam` is kept apart from `ownerId` because the menu of other profiles appears only when
  // the route names no owner. Users who open their own page through a link with their id can edit
  // it, but don't get that menu.
  const ownerId = ownerParam ?? me.id;
  const isOwner = ownerId === me.id;
  return (
    <ScreenBody footer={error ? <Feedback error={error} /> : null}>
      <Loaded of={document}>
        {(state) => {
          // May be undefined, and may also exist with a null profile. In the second case the
          // figures and reviews still appear below the message that no profile is published.
          const broker = state.brokers.find((broker) => broker.owner === ownerId);
          // Limited to visits hosted by this advertiser, as the state may hold visits to others.
          // Without one, the review form is left out entirely.
          const visits = state.brokerReviewable.filter(({ host }) => host === ownerId);
          return (
            <>
              {broker?.profile ? (
                <BrokerProfileCard profile={broker.profile} />
              ) : (
                <Empty glyph={Building} title="لم ينشر هذا المعلن ملفًا عقاريًا بعد." />
              )}
              {isOwner ? (
                <OwnProfile me={me} profile={broker?.profile ?? null} specialists={specialists} />
              ) : null}
              {broker ? <Figures broker={broker} /> : null}
              {visits.length ? (
                <VisitReviewForm visits={visits} listings={state.listings} send={send} />
              ) : null}
              {broker?.reviews.map((review) => (
                <ReviewCard
                  key={review.id}
                  review={review}
                  sendReply={isOwner ? send : undefined}
                />
              ))}
              <MenuSection title="عقارات المعلن" items={propertiesOf(state, ownerId)} />
              {ownerParam === undefined ? (
                <MenuSection title="ملفات عقارية أخرى" items={otherProfiles(ownerId, state)} />
              ) : null}
            </>
          );
        }}
      </Loaded>
    </ScreenBody>
  );
}

interface OwnProfileProps {
  me: SessionUser;
  /**
   * Null while nothing is published. The edit button stays, since the same form creates the
   * profile, but the button for hiding it goes.
   */
  profile: SpecialistsState['brokers'][number]['profile'];
  specialists: LiveDocument<SpecialistsState>;
}

/**
 * Edits or hides the user's own profile. The form is drawn by `form.element`, which has to stay in
 * the output for `form.open` to show anything.
 */
function OwnProfile({ me, profile, specialists }: OwnProfileProps) {
  const form = useFormOver();
  const { act, send, busyWith } = specialists;
  async function hideProfile() {
    const isConfirmed = await confirm('إخفاء الملف التعريفي؟', undefined, {
      action: 'إخفاء',
      danger: true,
    });
    // Runs only after the user agrees. The action is sent without a key of its own, and the button
    // asks for its busy state by the action's name, so the two names must stay equal.
    if (isConfirmed) await act('broker.remove');
  }
  return (
    <>
      <Button title="تحرير ملفي العقاري" onPress={() => form.open(brokerForm(me, profile, send))} />
      {profile ? (
        <Button
          outline
          title="إخفاء معلومات الملف"
          busy={busyWith('broker.remove')}
          onPress={() => void hideProfile()}
        />
      ) : null}
      {form.element}
    </>
  );
}

/**
 * Takes only the owner's real-estate listings; listings in other categories don't belong on this
 * page. Each item leads to the properties section with that listing's id. A missing city is passed
 * on as it is, without being translated.
 */
const propertiesOf = ({ listings }: SpecialistsState, ownerId: number) =>
  listings
    .filter((listing) => listing.owner === ownerId && listing.category === 'real-estate')
    .map(({ id, title, city }) => ({
      title,
      userContent: true,
      subtitle: city && translate(city),
      Icon: House,
      path: `/specialists?section=properties&listing=${id}`,
    }));

/**
 * Filters and maps in one pass: an empty array adds nothing, so advertisers without a profile and
 * the one already shown are skipped. Checking `profile` here also lets `profile.name` be read
 * without a null check. The paths name the owner, so the opened page shows no such menu itself.
 */
const otherProfiles = (shownOwnerId: number, { brokers }: SpecialistsState) =>
  brokers.flatMap(({ owner, profile }) =>
    profile && owner !== shownOwnerId
      ? {
          title: profile.name,
          userContent: true,
          Icon: UserRoundSearch,
          path: `/broker?owner=${owner}`,
        }
      : [],
  );
