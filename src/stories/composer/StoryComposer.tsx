/*
 * Loads the seller's listings and the story feed, and lets a shared draft combine them into the
 * form's state. Publishing uploads a phone picture if there is one, adds the story, and then
 * either opens it or shows its payment page. An unpaid payment, fresh or from the feed, takes the
 * place of the form until it is postponed. The draft lives above that switch, so it outlasts the
 * payment page.
 */
import { useRouter } from 'expo-router';
import ImagePlus from 'lucide-react-native/icons/image-plus';
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { dataMode } from '@/core/settings';
import { readListings, type ListingRecord } from '@/core/wire/listing';
import { readAddedStory, readStoryFeed, type StoryPayment } from '@/core/wire/story';
import { Button } from '@/kit/controls/Button';
import { AuthGate, Empty, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Screen } from '@/kit/frames/Screen';
import { useLeave } from '@/kit/frames/useLeave';
import { useWhenInFront } from '@/kit/frames/useWhenInFront';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { countedAfterPreposition } from '@/locale/counted';
import { translate } from '@/locale/translate';
import { uploadListingImages } from '@/upload/uploadListingImages';

import { PaymentScreen } from '../payment/PaymentScreen';
import { poundsText } from '../texts';
import { CaptionStep } from './CaptionStep';
import { ImageStep } from './ImageStep';
import { ListingStep } from './ListingStep';
import { PlanStep } from './PlanStep';
import { Preview } from './Preview';
import { useStoryDraft, type StoryDraft } from './useStoryDraft';

/** The form for a new story about one of the seller's listings. */
export function StoryComposer({ preset }: { /** A listing's id. */ preset?: number }) {
  const router = useRouter();
  const leave = useLeave();
  const whenInFront = useWhenInFront();
  const userId = useSession((session) => session.user?.id);
  // Without a user it resolves to an empty list and makes no request. The user's id is a
  // dependency, so signing in loads the real list.
  const listings = useResource(
    async () => (userId ? readListings(await Api.myListings()).filter(isUsable) : []),
    [userId],
  );
  const feed = useResource(
    async () => (userId ? readStoryFeed(await Api.stories()) : null),
    [userId],
  );
  // The defaults cover the time before the feed arrives, when there are no plans and no payments.
  const {
    free = false,
    plans = EMPTY_LIST,
    pending: pendingPayments = EMPTY_LIST,
  } = feed.data ?? {};
  const draft = useStoryDraft(listings.data ?? EMPTY_LIST, feed.data, preset);

  const { payment, setPayment, postpone } = useDuePayment(pendingPayments);
  // Remembers which story came from the current draft. The payment on screen may instead belong to
  // an older story found in the feed.
  const [submittedStoryId, setSubmittedStoryId] = useState<number>();

  const { run, busy } = useAction({ alerts: true });
  const [progress, setProgress] = useState('');
  const [isAdded, setIsAdded] = useState(false);
  // There is nothing to lose once the story is added or its payment is due, and while busy the
  // form is already being sent.
  useUnsaved(draft.hasInput && !busy && !isAdded && !payment);

  // Sends the draft. A failed upload or request throws before any state below is set, so the form
  // stays filled in for another try.
  async function publish(): Promise<void> {
    const { listing, source, caption, crop, plan } = draft;
    if (!listing) return;
    // An object is a file from the phone, which must be uploaded first to get an id. A string is
    // the path of a photo the listing already has, so it is sent as it is.
    const picture =
      typeof source === 'object' ? { upload: await sendPicture(source.uri) } : { image: source };
    // Runs of whitespace in the caption become one space, so "so  warm " is sent as "so warm". A
    // caption of spaces only ends up empty and is left out.
    const { id, payment } = readAddedStory(
      await Api.addStory(listing.id, {
        caption: caption.replace(/\s+/g, ' ').trim() || undefined,
        crop,
        days: plan?.days,
        ...picture,
      }),
    );
    // Only an unpaid payment stops here. A story with no payment, or with one already paid, goes
    // on to be opened.
    if (payment && payment.status !== 'paid') {
      setSubmittedStoryId(payment.story);
      return setPayment(payment);
    }
    // Set before navigating, so that the caption still in the draft doesn't count as unsaved.
    setIsAdded(true);
    whenInFront(() => {
      if (id) router.replace({ pathname: '/stories', params: { id: String(id) } });
      else leave();
    });
  }

  // The upload scope includes the data mode and the user, which keeps uploads of different
  // accounts apart.
  async function sendPicture(uri: string): Promise<number | undefined> {
    const scope = `story-${dataMode}-${userId ?? 0}`;
    // A single picture goes in, so the first id is the one wanted. Progress is rounded: 1 of 3
    // shows as 33%.
    const [id] = await uploadListingImages(scope, [{ uri }], (uploaded, count) =>
      setProgress(`${Math.round((uploaded / count) * 100)}%`),
    );
    return id;
  }

  // An unpaid story's payment page replaces the form, until the seller starts another story.
  if (payment) {
    // The key gives each story its own payment page, so no state carries over when the next
    // payment takes its place. An update without a payment postpones the story, just as starting a
    // new one does.
    return (
      <PaymentScreen
        key={payment.story}
        payment={payment}
        onChange={(update) => (update ? setPayment(update) : postpone(payment.story))}
        onNewStory={() => {
          postpone(payment.story);
          // Only a pending payment from this draft empties the form. If the payment belongs to an
          // older story, what the seller has entered so far is kept.
          const isFromDraft = payment.story === submittedStoryId;
          if (isFromDraft && payment.status === 'pending') draft.beginAnother();
          void feed.reload();
        }}
      />
    );
  }

  // While a picture uploads, the button shows the percentage instead of its busy state, but stays
  // disabled throughout. The progress is cleared after the run, which brings back the normal
  // title. The steps after the first need a chosen listing, and so does the button.
  return (
    <Screen
      title="أضف إعلانك المميز"
      footer={
        userId && draft.listing ? (
          <Button
            title={
              progress
                ? `${translate('جارٍ رفع الصورة')} ${progress}`
                : publishText(free, draft.plan)
            }
            busy={busy && !progress}
            disabled={busy}
            onPress={() => void run(publish).then(() => setProgress(''))}
          />
        ) : null
      }
    >
      <AuthGate>
        <Box>
          <Text accessibilityRole="header" weight="bold" size={22}>
            إعلانك في واجهة تافريو
          </Text>
          <Text color={colors.ink2}>
            يظهر أعلى الرئيسية لكل الزوار، ويراسلك المهتم مباشرة من الإعلان نفسه.
          </Text>
        </Box>
        <Loaded of={listings} empty={<NoListing />}>
          {(usableListings) => (
            <Locked while={busy}>
              <ListingStep draft={draft} ownListings={usableListings} />
              {draft.listing ? (
                <>
                  <ImageStep draft={draft} />
                  <CaptionStep draft={draft} />
                  {plans.length ? <PlanStep draft={draft} plans={plans} free={free} /> : null}
                  <Preview draft={draft} />
                </>
              ) : null}
            </Locked>
          )}
        </Loaded>
      </AuthGate>
    </Screen>
  );
}

/** The payment for an unpaid story, unless the seller has postponed it. */
function useDuePayment(pendingPayments: readonly StoryPayment[]) {
  const [payment, setPayment] = useState<StoryPayment>();
  const [postponedIds, setPostponedIds] = useState<readonly number[]>([]);
  // With payments for stories 7 and 9 pending, 7 comes first, and postponing it brings up 9.
  const nextPayment = pendingPayments.find(({ story }) => !postponedIds.includes(story));
  // Keeps the payment after the feed has dropped it as paid: its page still has to open the story.
  if (!payment && nextPayment) setPayment(nextPayment);

  // Both updates are needed. Clearing the payment alone would let the next render pick the same
  // story from the feed again. The postponed ids last only while the composer is mounted.
  function postpone(storyId: number): void {
    setPayment(undefined);
    setPostponedIds([...postponedIds, storyId]);
  }
  // The render that first finds a payment can return it at once, before the stored value is set.
  return { payment: payment ?? nextPayment, setPayment, postpone };
}

function NoListing() {
  const router = useRouter();
  return (
    <Empty
      glyph={ImagePlus}
      title="لا توجد إعلانات نشطة بصور"
      message="انشر إعلانًا بصورة واحدة على الأقل لتجعله إعلانًا مميزًا."
      action={<Button title="أضف إعلانًا أولًا" onPress={() => router.push('/(tabs)/publish')} />}
    />
  );
}

/**
 * The plan is missing until the feed has loaded, or if it offers none, and the text then names
 * neither duration nor price.
 */
function publishText(free: boolean, plan: StoryDraft['plan']): string {
  if (!plan) return 'نشر الإعلان المميز';
  return free
    ? `${translate('نشر مجانًا لمدة')} ${countedAfterPreposition(plan.days, 'يوم')}`
    : `${translate('متابعة للدفع')} · ${poundsText(plan.amount)}`;
}

/**
 * A story needs a picture, so active listings without one are left out too.
 */
const isUsable = ({ status, img }: ListingRecord) => status === 'active' && Boolean(img);

/**
 * One shared array keeps the same identity across renders, unlike a fresh [] each time. It must
 * never be changed.
 */
const EMPTY_LIST: never[] = [];
