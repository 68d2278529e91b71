/*
 * Sells stories, keeps them in memory and builds the records that viewers get. Example stories are
 * added while the routes are set up; later ones come from POST, which publishes a free story at
 * once and opens a payment for any other. PUT then notes the payer's number, and the payment's
 * `grant` restarts the story's time. `visibleStories` decides what a viewer may see and `storyFor`
 * turns it into a reply. Whether a story has ended is worked out from the clock at each read, so
 * an ended one stays in the map.
 */
import { Hono } from 'hono';

import { isFree } from '@/classifieds/sellingOptions';
import type { Story, StoryPayment } from '@/core/wire/story';
import { isRecord } from '@/lib/collections';
import { DAY, HOUR } from '@/lib/durations';
import { regions } from '@/locale/markets';
import { clampCrop } from '@/stories/crop';

import { fields, idOf, iso, member, refuse, text, type Call, type HonoEnv } from './http';
import { ownListing } from './listing/listings';
import type { StoredPayment } from './payments/ledger';
import { businessOf, recordWriter, sellerName, shopName } from './records';
import { shownTo } from './search/query';
import { listingByTitle } from './seed/listingByTitle';
import { STORIES } from './seed/stories';
import { hasBlocked, isHidden, type Account, type State } from './state';

interface StoredStory {
  id: number;
  listing: number;
  seller: number;
  image: string;
  crop: Story['crop'];
  caption: string;
  days: number;
  /** When it started. */
  at: number;
  /** Views of an example story from before the server started. */
  earlierViews: number;
  /**
   * Account ids. As a set, it counts a member once however often the story is opened.
   */
  viewers: Set<number>;
  /** Null if the story was free. */
  payment: StoredPayment | null;
}

/**
 * The only lengths on sale. Amounts are in whole currency units, while payments hold hundredths:
 * three days for 60 become a payment of 6000.
 */
const PLANS = [
  { days: 1, amount: 25 },
  { days: 3, amount: 60 },
  { days: 7, amount: 120 },
  { days: 14, amount: 200 },
  { days: 30, amount: 350 },
];

const DEFAULT_DAYS = 3;

/** Routes for stories, which show a listing for a few days. A member's first story is free. */
export function stories(state: State): Hono<HonoEnv> {
  const allStories = new Map<number, StoredStory>();
  // Start times lie in the past, so an example can have run out already. Without a payment, it
  // counts as published.
  for (const { titleStart, hoursAgo, days, caption = '', photoIndex = 0, crop, views } of STORIES) {
    const listing = listingByTitle(state, titleStart);
    addStory({
      listing: listing.id,
      seller: listing.sellerId,
      image: listing.images[photoIndex]!,
      crop: crop ? { x: crop[0], y: crop[1], z: crop[2] } : clampCrop(),
      caption,
      days,
      at: state.now() - hoursAgo * HOUR,
      earlierViews: views,
      payment: null,
    });
  }

  // Returns the very object that is in the map. The order route relies on this when it sets
  // `payment` and `at` afterwards.
  function addStory(story: Omit<StoredStory, 'id' | 'viewers'>): StoredStory {
    const newStory = { ...story, id: state.nextId(), viewers: new Set<number>() };
    allStories.set(newStory.id, newStory);
    return newStory;
  }

  const endOf = ({ at, days }: StoredStory) => at + days * DAY;
  const isPublished = ({ payment }: StoredStory) => !payment || payment.status === 'paid';
  const isRunning = (story: StoredStory) => endOf(story) > state.now();
  // Includes unpaid and ended stories. Without an account the id is undefined, which matches no
  // seller, so the list is empty.
  const storiesOf = (account: Account | null) =>
    [...allStories.values()].filter((story) => story.seller === account?.id);

  // A story of somebody else gets the same 404 as one that doesn't exist.
  function ownStory(call: Call, id: unknown): StoredStory {
    const story = allStories.get(idOf(id) ?? 0);
    return story?.seller === member(call).id ? story : refuse(404, 'الإعلان المميز غير موجود.');
  }

  /** The published stories of active listings, unless the seller or the viewer blocked the other. */
  function visibleStories(call: Call): StoredStory[] {
    const viewer = call.get('viewer');
    return [...allStories.values()]
      .filter(({ seller }) => !isHidden(state, viewer, seller))
      .filter(({ seller }) => !hasBlocked(state, seller, viewer?.id ?? 0))
      .filter(
        (story) => isPublished(story) && state.listings.get(story.listing)?.status === 'active',
      )
      .sort((a, b) => b.at - a.at);
  }

  function storyFor(call: Call, story: StoredStory): Story {
    const viewer = call.get('viewer');
    // Exists because callers pass stories from `visibleStories`, which requires an active listing.
    const listing = state.listings.get(story.listing)!;
    const seller = state.accounts.get(story.seller);
    const { id, title, price, currency, cat_name, sub_name, city, img, fav } = recordWriter(
      state,
      viewer,
    )(listing);
    // The old price given in the attributes wins; otherwise it is the price before the current
    // one. With a history of 1000 and then 800, the discount is 20 percent. A single entry gives
    // 0, so nothing counts as reduced.
    const oldPrice = Number(listing.attrs.oldPrice) || (listing.history.at(-2)?.price ?? 0);
    const isReduced = oldPrice > listing.price;
    const business = seller && businessOf(state, seller.id);
    return {
      id: story.id,
      listing: id,
      image: story.image,
      crop: story.crop,
      caption: story.caption,
      created_at: iso(story.at),
      expires: iso(endOf(story)),
      views: story.earlierViews + story.viewers.size,
      mine: viewer?.id === story.seller,
      ended: !isRunning(story),
      seen: viewer !== null && story.viewers.has(viewer.id),
      title,
      seller: seller
        ? {
            id: seller.id,
            name: sellerName(seller),
            avatar: seller.avatar,
            verified: seller.verified,
            business: shopName(seller) && (business?.label || 'نشاط تجاري'),
            ...(business && { businessEn: business.labelEn }),
          }
        : null,
      item: {
        id,
        title,
        price,
        free: isFree(listing.attrs),
        currency: currency ?? regions[listing.market].currency,
        discount: isReduced ? Math.round((1 - listing.price / oldPrice) * 100) : null,
        oldPrice: isReduced ? oldPrice : null,
        cat_name,
        sub_name,
        city,
        img,
        fav,
      },
    };
  }

  /** The picture of a story: a photo of the listing, or a finished upload. */
  function pictureOf(call: Call, photos: string[], image: unknown, upload: unknown): string {
    // Without an upload, the image must be exactly one of the listing's photos. With one, `image`
    // is ignored.
    if (upload === undefined) {
      return photos.find((photo) => photo === image) ?? refuse(400, 'اختر صورة من الإعلان.');
    }
    const picture = state.uploads.get(idOf(upload) ?? 0);
    // The upload must belong to the caller, be an image and already have its address.
    if (picture?.owner !== member(call).id || picture.kind !== 'image' || !picture.uri) {
      return refuse(400, 'لم يكتمل رفع الصورة.');
    }
    return picture.uri;
  }

  return new Hono<HonoEnv>()
    .get('/api/m/stories', (call) => {
      const { seller, payment } = call.req.query();
      // The query's `payment` holds the story's id. A free story answers with null.
      if (payment) return call.json({ payment: paymentOf(ownStory(call, payment)) });
      if (seller) {
        // Ended stories stay in a seller's list, marked by `ended`; the general feed below leaves
        // them out.
        const items = visibleStories(call).filter((story) => story.seller === idOf(seller));
        return call.json({ items: items.map((story) => storyFor(call, story)) });
      }
      const isShown = shownTo(state, call.var);
      const ownStories = storiesOf(call.get('viewer'));
      return call.json({
        items: visibleStories(call)
          .filter((story) => isRunning(story) && isShown(state.listings.get(story.listing)!))
          .map((story) => storyFor(call, story)),
        free: !ownStories.some(isPublished),
        plans: PLANS,
        pending: ownStories.flatMap((story) =>
          story.payment?.status === 'pending' ? (paymentOf(story) ?? []) : [],
        ),
      });
    })

    .post('/api/m/stories', async (call) => {
      const me = member(call);
      const body = await fields(call);
      const listing = ownListing(state, call, body.listing);
      if (listing.status !== 'active') refuse(400, 'اختر إعلانًا نشطًا.');
      // Compared strictly, so the number 3 finds a plan and the string "3" doesn't.
      const plan = PLANS.find(({ days }) => days === (body.days ?? DEFAULT_DAYS));
      if (!plan) return refuse(400, 'اختر مدة من المدد المتاحة.');
      const caption = text(body.caption);
      if (caption.length > 60) refuse(400, 'الوصف أطول من 60 حرفًا.');
      const image = pictureOf(call, listing.images, body.image, body.upload);
      // Must be worked out before the story is added: without a payment yet, the new story would
      // itself count as published and nobody would get a free one.
      const free = !storiesOf(me).some(isPublished);
      const story = addStory({
        listing: listing.id,
        seller: me.id,
        image,
        crop: clampCrop(isRecord(body.crop) ? body.crop : undefined),
        caption,
        days: plan.days,
        at: state.now(),
        earlierViews: 0,
        payment: null,
      });
      if (free) return call.json({ id: story.id });
      const purchase = {
        title: 'إعلان مميز',
        amount: plan.amount * 100,
        purpose: 'story',
        // Runs the paid days from the payment instead of the order: ordered on day 0 and paid on
        // day 2, a three-day story ends on day 5. Returns false if the story was deleted in the
        // meantime.
        grant() {
          story.at = state.now();
          return allStories.has(story.id);
        },
      };
      // Set without an `await` since `addStory`, so no other request can see the story while it
      // still looks free.
      story.payment = state.payments.open(me.id, purchase, 'transfer');
      return call.json({ id: story.id, payment: paymentOf(story) });
    })

    .put('/api/m/stories', async (call) => {
      const { id, payer } = await fields(call);
      const story = ownStory(call, id);
      const { payment } = story;
      if (payment?.status !== 'pending') return refuse(409, 'لا يوجد دفع معلّق لهذا الإعلان.');
      // 11 to 14 digits, with an optional plus sign in front.
      if (!/^\+?\d{11,14}$/.test(text(payer))) {
        refuse(400, 'اكتب رقم المحفظة كاملًا.');
      }
      state.payments.noteTransfer(payment, text(payer));
      return call.json({ payment: paymentOf(story) });
    })

    .patch('/api/m/stories', async (call) => {
      const story = allStories.get(idOf((await fields(call)).id) ?? 0);
      const viewer = call.get('viewer');
      // Guests and the seller don't count. An unknown id changes nothing and gets the same empty
      // reply.
      if (viewer && viewer.id !== story?.seller) story?.viewers.add(viewer.id);
      return call.json({});
    })

    .delete('/api/m/stories', (call) => {
      const { id, payment } = ownStory(call, call.req.query('id'));
      allStories.delete(id);
      // Once a transfer is noted, money may be on its way, so the payment is left open; its
      // `grant` then finds the story gone.
      if (payment?.status === 'pending' && !payment.transfer) {
        state.payments.settle(payment, 'cancelled');
      }
      return call.json({});
    });
}

/**
 * Null for a free story. Turns the payment's hundredths back into whole units, 6000 into 60.
 */
function paymentOf({ id, days, payment }: StoredStory): StoryPayment | null {
  return (
    payment && {
      story: id,
      status: payment.status,
      payer: payment.transfer ?? null,
      days,
      amount: payment.amount / 100,
      wallet: '01000200300',
      reference: `TS-${id}`,
    }
  );
}
