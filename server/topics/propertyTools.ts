import type { Hono } from 'hono';

import { SALE_SUBS } from '@/catalog/verticals';
import type {
  DeveloperProject,
  ListingToolsInfo,
  PropertyDocsState,
  ValueEstimate,
} from '@/core/wire/propertyTools';

import { sectionOf } from '../catalogue';
import { idOf, refuse, type Call, type Caller } from '../http';
import { listingOr404, ownListing } from '../listings';
import { PROJECTS, UNITS } from '../seed/topics';
import { titled } from '../seed/titled';
import type { Listing, State } from '../state';
import { propertyDocs } from './propertyDocs';
import { stays } from './stays';
import { topic } from './topic';
import { comparable, roundly, usual } from './usualPrices';

/** What owners and buyers of property learn and settle on a listing's page; cars share the last price. */
export function propertyTools(state: State): Hono<Caller> {
  const docs = propertyDocs(state);
  const projects = new Map<number, DeveloperProject>(
    UNITS.map(({ about, project }) => [titled(state, about).id, PROJECTS[project - 1]!]),
  );
  const calendars = stays(state);
  const deals = new Map<number, number>();

  function infoOf(call: Call): ListingToolsInfo {
    const listing = listingOr404(state, call.req.query('id'));
    const mine = call.get('viewer')?.id === listing.sellerId;
    const { cat, sub } = sectionOf(listing.sub);
    const price = deals.get(listing.id);
    return {
      cat: cat.slug,
      sub: sub.slug,
      docs: docs.of(listing, mine),
      project: projects.get(listing.id) ?? null,
      stay: calendars.stateOf(listing),
      deal: mine && price !== undefined ? { final_price: price } : null,
    };
  }

  function link(call: Call, body: Record<string, unknown>) {
    const listing = ownProperty(call, body.listing);
    const project = PROJECTS.find(({ id }) => id === body.project);
    if (project) projects.set(listing.id, project);
    else if (body.project === null) projects.delete(listing.id);
    else refuse(400, 'هذا المشروع غير موجود في الدليل.');
    return { project: project ?? null };
  }

  function reportDeal(call: Call, body: Record<string, unknown>) {
    const listing = ownListing(state, call, body.listing);
    const kind = sectionOf(listing.sub).cat.slug;
    if (kind !== 'real-estate' && kind !== 'cars') refuse(400, 'هذا الإجراء غير متاح لك.');
    if (listing.status !== 'sold') refuse(409, 'أبلغ عن السعر بعد إتمام البيع.');
    deals.set(listing.id, idOf(body.price) ?? refuse(400, 'اكتب مبلغًا صحيحًا.'));
    return { message: 'شكرًا لك، حُفظ السعر النهائي.' };
  }

  function ownProperty(call: Call, id: unknown): Listing {
    const listing = ownListing(state, call, id);
    const { cat } = sectionOf(listing.sub);
    return cat.slug === 'real-estate' ? listing : refuse(400, 'هذه الأداة للعقارات فقط.');
  }

  return topic(
    'property-tools',
    {
      listing: infoOf,
      estimate: (call) => estimate(state, listingOr404(state, call.req.query('listing'))),
      projects: () => ({ items: PROJECTS }),
      ...calendars.views,
    },
    {
      'project.link': link,
      'docs.withdraw': (call, { id }): PropertyDocsState => docs.withdraw(call, id),
      'deal.report': reportDeal,
      ...calendars.actions,
    },
  ).post('/api/m/property-tools/docs', async (call) => {
    const form = await call.req.formData().catch(() => refuse(400, 'أرفق ملفًا.'));
    const listing = ownProperty(call, form.get('listing'));
    return call.json(await docs.submit(listing, form));
  });
}

/** By the square metre, from property of about the same size: the city's, else the governorate's. */
function estimate(state: State, listing: Listing): ValueEstimate {
  const area = areaOf(listing);
  const like = comparable(state, listing).filter(
    (other) =>
      other.attrs.listingPurpose === listing.attrs.listingPurpose &&
      Math.abs(areaOf(other) / area - 1) <= 0.3,
  );
  const perMetre = (near: (place: Listing['place']) => boolean) =>
    like.filter(({ place }) => near(place)).map((other) => other.price / areaOf(other));
  const { city, gov } = listing.place;
  const found =
    SALE_SUBS.includes(listing.sub) &&
    usual([
      ['في المدينة نفسها', perMetre((place) => place.city === city)],
      ['في المحافظة نفسها', perMetre((place) => place.gov === gov)],
    ]);
  if (!found) {
    return { ok: false, message: 'لا توجد إعلانات مماثلة كافية قريبة لتقدير القيمة.' };
  }
  return {
    ok: true,
    low: roundly(found.p25 * area),
    high: roundly(found.p75 * area),
    estimate: roundly(found.median * area),
    n: found.n,
    level: found.level,
  };
}

const areaOf = ({ attrs }: Listing): number => Number(attrs.area) || NaN;
