/*
 * Handles rental applications from submission to decision. One POST route applies, withdraws,
 * decides or orders a screening, depending on the action in the body; another adds documents, and
 * a GET lists the applications of either side. They share one array in memory. Every action on an
 * existing application first finds it through ownRental, for the side that the member is on, and
 * then asks the rules in `@/rentals/steps` whether it's possible. A document carries a function
 * that reads the application's current status, so a change of status changes the landlord's access
 * at once.
 */
import { Hono } from 'hono';

import type { RentalApplications, TenantApplication } from '@/core/wire/rentals';
import { hasKey, isRecord } from '@/lib/collections';
import { isDay } from '@/lib/dates';
import { asciiDigits, readWhole } from '@/lib/digits';
import { MAX_BYTES } from '@/lib/fileSizes';
import {
  canCheckTenant,
  canDecide,
  EMPLOYMENT,
  rentalSteps,
  takesDocuments,
} from '@/rentals/steps';

import { readPhone } from './account/accounts';
import { sectionOf } from './categories';
import { readUploadForm, storeFile } from './files';
import { cairoDay, fields, idOf, member, refuse, text, type HonoEnv } from './http';
import { listingOr404 } from './listing/listings';
import { notify } from './notices';
import { orderInspection, recordOf } from './partners/inspections';
import { seededRentals } from './seed/rentals';
import { hasBlocked, type Listing, type State } from './state';

type Details = TenantApplication['details'];

/** An application to rent a home. */
export interface Rental {
  id: number;
  /**
   * Compared with `===`, so it has to be the object that listingOr404 returns and not a copy.
   */
  listing: Listing;
  /**
   * The tenant's account id. The account may be gone, so record has a substitute for the name.
   */
  tenant: number;
  status: string;
  details: Details;
  /**
   * All the documents; record leaves out those that the viewer may not open.
   */
  files: TenantApplication['files'];
  /** Whether the tenant agreed to a screening by a partner. */
  consent: boolean;
  /** The id of the screening, once the landlord has ordered one. */
  screening: number | null;
  /**
   * The landlord's message with the latest decision; empty if there is none.
   */
  note: string;
}

type Body = Record<string, unknown>;

/**
 * Anchored at both ends, so the whole type has to match.
 */
const PAPER_TYPES = /^(application\/pdf|image\/(jpeg|png|webp))$/;
const MAX_PAPERS = 10;

/** Routes for rental applications: tenants apply with their documents, and the landlord decides. */
export function rentals(state: State): Hono<HonoEnv> {
  /** The newest first. */
  const allRentals: Rental[] = seededRentals(state);

  /** The landlord may read the tenant's documents only while the application is open. */
  const landlordMayRead = (rental: Rental) => (account: number) =>
    account === rental.listing.sellerId && canDecide(rental);
  // The seeded documents get the same rule as uploaded ones. Each of them must already be in
  // state.files, or this throws.
  for (const rental of allRentals) {
    for (const { uri } of rental.files) state.files.get(uri)!.mayRead = landlordMayRead(rental);
  }

  // Builds the application as this viewer sees it. The same application can therefore show its
  // documents to the tenant and an empty list to the landlord.
  function record(rental: Rental, viewer: number): TenantApplication {
    const { id, listing, status, details, files, consent, note } = rental;
    const tenant = state.accounts.get(rental.tenant);
    // While the screening has no result, the record has `screening_request` but no `screening`. If
    // it was cancelled or rejected, both are left out.
    const request = screeningOf(rental);
    const screening = request && recordOf(state, request);
    return {
      id,
      listing_id: listing.id,
      listing_title: listing.title,
      applicant: tenant?.name ?? 'مستخدم سابق',
      applicant_verified: tenant?.verified ?? false,
      status,
      statusLabel: STATUS_LABELS[status] ?? status,
      employmentLabel: hasKey(EMPLOYMENT, details.employment) ? EMPLOYMENT[details.employment] : '',
      details,
      files: files.filter(({ uri }) => {
        // The tenant passes as the owner, since mayRead accepts only the seller's account.
        const file = state.files.get(uri);
        return file?.owner === viewer || file?.mayRead?.(viewer);
      }),
      consent_screening: consent,
      ...(request && { screening_request: request.id }),
      ...(screening?.result && {
        screening: { outcome: screening.result.outcome, summary: screening.result.summary },
      }),
      landlord_note: note,
    };
  }

  /** The ordered screening; undefined if it was cancelled or rejected, so that another one can be ordered. */
  const screeningOf = ({ screening }: Rental) =>
    state.inspections.find(
      ({ id, status }) => id === screening && status !== 'cancelled' && status !== 'rejected',
    );

  // Adds an application after checking the listing, the two members and the form, in that order,
  // and tells the landlord.
  function apply(tenant: number, body: Body): void {
    const listing = listingOr404(state, body.listing);
    if (listing.sellerId === tenant) refuse(400, 'لا يمكنك التقديم على إعلانك.');
    if (!isEligible(listing)) refuse(409, 'هذا الإعلان لا يقبل طلبات إيجار عبر تافريو.');
    if (hasBlocked(state, listing.sellerId, tenant)) {
      refuse(403, 'لا يمكنك التقديم على هذا الإعلان.');
    }
    // A withdrawn application doesn't count, so the tenant can apply again; a declined one still
    // blocks a new one.
    const hasApplied = allRentals.some(
      (rental) =>
        rental.listing === listing && rental.tenant === tenant && rental.status !== 'withdrawn',
    );
    if (hasApplied) refuse(409, 'سبق أن قدّمت على هذا العقار.');
    // detailsOf runs before the application is added, so a form that it refuses leaves the list
    // unchanged. Adding at the front keeps the newest first. Consent has to be the boolean `true`;
    // a text such as "true" doesn't count.
    allRentals.unshift({
      id: state.nextId(),
      listing,
      tenant,
      status: 'submitted',
      details: detailsOf(body, cairoDay(state.now())),
      files: [],
      consent: body.consentScreening === true,
      screening: null,
      note: '',
    });
    notifyMember(listing, listing.sellerId, 'طلب إيجار جديد');
  }

  /** The application of this tenant or landlord; a 404 for everybody else. */
  function ownRental(id: unknown, account: number, side: 'tenant' | 'landlord'): Rental {
    // The id is compared as it came, so the text "12" doesn't match the number 12; the upload
    // route converts it with idOf for this reason. An unknown id and somebody else's application
    // get the same answer.
    const rental = allRentals.find((rental) => rental.id === id);
    const memberId = side === 'tenant' ? rental?.tenant : rental?.listing.sellerId;
    return rental && memberId === account ? rental : refuse(404, 'الطلب غير موجود.');
  }

  // Moves the application to the status of the step that was asked for, if that step is open to
  // this side now, and notifies the other side.
  function takeStep(rental: Rental, side: 'tenant' | 'landlord', body: Body): void {
    // A decision can lead to several statuses, so it names one.
    const nextStep = rentalSteps(rental, side).find(
      ({ action, to }) => action === body.action && (action === 'withdraw' || to === body.status),
    );
    if (!nextStep) return refuse(409, 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
    rental.status = nextStep.to;
    const { listing, tenant } = rental;
    // A withdrawal ends here and keeps the landlord's last message. A decision replaces it, with
    // an empty text if none was sent.
    if (side === 'tenant') return notifyMember(listing, listing.sellerId, 'سُحب طلب إيجار');
    rental.note = text(body.note).slice(0, 600);
    notifyMember(listing, tenant, `طلب الإيجار: ${STATUS_LABELS[nextStep.to]}`, rental.note);
  }

  function orderScreening(rental: Rental, landlord: number): void {
    const { details, tenant, listing } = rental;
    // Undefined if there is no screening or it was cancelled or rejected, so an old id in
    // `rental.screening` doesn't block a new order.
    const id = screeningOf(rental)?.id;
    // The rule expects the field names of the record, so the consent and the request are passed
    // under those names too.
    if (!canCheckTenant({ ...rental, consent_screening: rental.consent, screening_request: id })) {
      refuse(409, 'لا يمكن طلب الفحص لهذا المتقدم.');
    }
    // Only the id is kept. The status and the result are read from the inspection whenever a
    // record is built.
    rental.screening = orderInspection(state, {
      kind: 'tenant_screening',
      customer: landlord,
      listing: listing.id,
      details: {
        applicant: state.accounts.get(tenant)?.name ?? '',
        work: [details.employer, details.jobTitle].filter(Boolean).join(' · '),
        references: details.references.map(({ name, phone }) => `${name} ${phone}`).join('\n'),
      },
    }).id;
  }

  // Tells one side about the application and links to that side's page. The seller's id is enough
  // to tell the sides apart, since apply refuses sellers on their own listing. An empty note is
  // dropped, so the body doesn't end in a blank line.
  function notifyMember(listing: Listing, account: number, title: string, note = ''): void {
    const side = account === listing.sellerId ? 'as=landlord&' : '';
    notify(state, account, {
      title,
      body: [listing.title, note].filter(Boolean).join('\n'),
      route: `/rental-application?${side}listing=${listing.id}`,
      kind: 'orders',
      tab: 'orders',
      priority: 1,
      image: listing.images[0] ?? null,
    });
  }

  return new Hono<HonoEnv>()
    .get('/api/m/rental-applications', (call) => {
      const { id } = member(call);
      const listingId = idOf(call.req.query('listing'));
      if (call.req.query('as') === 'landlord') {
        // Without a listing in the query, this gives the applications for all of the landlord's
        // homes. A listing of somebody else gives an empty list and not an error.
        const received = allRentals.filter(
          ({ listing }) =>
            listing.sellerId === id && (listingId === null || listing.id === listingId),
        );
        return call.json({
          applications: received.map((rental) => record(rental, id)),
        } satisfies RentalApplications);
      }
      // The tenant's page also shows the listing and whether it takes applications, so here an
      // unknown listing is a 404.
      const listing = listingId === null ? null : listingOr404(state, listingId);
      const ownRentals = allRentals.filter(
        (rental) => rental.tenant === id && (listing === null || rental.listing === listing),
      );
      return call.json({
        applications: ownRentals.map((rental) => record(rental, id)),
        ...(listing && {
          listing: {
            title: listing.title,
            eligible: isEligible(listing),
            mine: listing.sellerId === id,
          },
        }),
      } satisfies RentalApplications);
    })

    .post('/api/m/rental-applications', async (call) => {
      const { id } = member(call);
      const body = await fields(call);
      // Applying is the only action without an application id. For the others ownRental runs
      // first, so a stranger gets a 404 before the status is looked at.
      if (body.action === 'apply') apply(id, body);
      else if (body.action === 'withdraw')
        takeStep(ownRental(body.id, id, 'tenant'), 'tenant', body);
      else if (body.action === 'decide')
        takeStep(ownRental(body.id, id, 'landlord'), 'landlord', body);
      else if (body.action === 'screening') orderScreening(ownRental(body.id, id, 'landlord'), id);
      else refuse(400, 'هذا الإجراء غير متاح بعد.');
      return call.json({});
    })

    .post('/api/m/rental-applications/files', async (call) => {
      const { id } = member(call);
      // The application's id is in the same form as the file, so the upload is read before it's
      // known whose application it is. A file of a wrong type is therefore refused even for a
      // stranger.
      const { form, file } = await readUploadForm(call, MAX_BYTES.paper, PAPER_TYPES);
      const rental = ownRental(idOf(form.get('application')), id, 'tenant');
      if (!takesDocuments(rental)) refuse(409, 'لم يعد الطلب يقبل مستندات.');
      if (rental.files.length >= MAX_PAPERS) refuse(409, `حتى ${MAX_PAPERS} مستندات لكل طلب.`);
      // The file gets its access rule as it's stored. The rule keeps the application itself, so it
      // follows later changes of status.
      const access = { owner: id, mayRead: landlordMayRead(rental) };
      const storedFile = await storeFile(state, '/api/m/private-files/', file, access);
      rental.files.push({ ...storedFile, mime: file.type });
      return call.json({});
    });
}

/** Only property in Egypt that is currently offered for rent takes applications. */
const isEligible = ({ sub, market, status }: Listing) =>
  sub.endsWith('-rent') &&
  sectionOf(sub).cat.slug === 'real-estate' &&
  market === 'EG' &&
  status === 'active';

/**
 * A new status needs a label here: record falls back on the status itself, but the notification in
 * takeStep has no fallback.
 */
const STATUS_LABELS: Readonly<Record<string, string>> = {
  submitted: 'قيد المراجعة',
  shortlisted: 'في القائمة المختصرة',
  accepted: 'مقبول مبدئيًا',
  declined: 'اعتذر المالك',
  withdrawn: 'سُحب الطلب',
};

/**
 * Reads the form into the stored details, or refuses it at the first invalid field. Free texts
 * that are too long are cut without an error.
 */
function detailsOf(body: Body, today: string): Details {
  const line = (key: string, maxLength: number) => text(body[key]).slice(0, maxLength);
  const moveIn = asciiDigits(text(body.moveIn));
  // Days in this format sort as text in the order of the calendar, so `<` is enough once isDay has
  // checked the format. Today is still accepted.
  if (!isDay(moveIn) || moveIn < today) {
    refuse(400, 'اكتب تاريخ انتقال قادمًا بصيغة YYYY-MM-DD.');
  }
  const occupants = wholeOrNull(body.occupants);
  // Refuses 0 as well as null; 50 is the highest number accepted.
  if (!occupants || occupants > 50) refuse(400, 'اكتب عدد المقيمين.');
  const employment = text(body.employment);
  if (!hasKey(EMPLOYMENT, employment)) refuse(400, 'اختر حالة العمل.');
  const monthlyIncome = wholeOrNull(body.monthlyIncome);
  // Compared with null, because an income of 0 is a valid answer.
  if (monthlyIncome === null) return refuse(400, 'اكتب الدخل الشهري بالجنيه دون كسور.');
  return {
    moveIn,
    occupants: String(occupants),
    employment,
    employer: line('employer', 120),
    jobTitle: line('jobTitle', 120),
    monthlyIncome,
    duration: line('duration', 40),
    pets: body.pets === true,
    message: line('message', 1500),
    references: (Array.isArray(body.references) ? body.references : [])
      .slice(0, 3)
      .flatMap(referenceOf),
  };
}

/** The reference in a row of the form; none if the row is blank. */
function referenceOf(row: unknown): Details['references'] {
  // A row that isn't an object counts as blank. The caller takes the first three rows before blank
  // ones are dropped, so a fourth row isn't read even if the others are empty.
  const { name, phone, relation } = isRecord(row) ? row : {};
  if (!text(name) && !text(phone) && !text(relation)) return [];
  // A relation alone isn't enough, and one incomplete row refuses the whole form.
  if (!text(name) || !text(phone)) return refuse(400, 'اكتب اسم كل مرجع ورقمه.');
  return [
    {
      name: text(name).slice(0, 80),
      phone: readPhone(phone),
      relation: text(relation).slice(0, 60),
    },
  ];
}

/**
 * Gives null instead of NaN, because NaN isn't equal even to itself and callers couldn't test for
 * it with `===`. "25,000" gives 25000.
 */
function wholeOrNull(input: unknown): number | null {
  const value = readWhole(String(input ?? ''));
  return Number.isNaN(value) ? null : value;
}
