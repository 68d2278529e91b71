/*
 * Lets members found and run companies, build their teams and hold a personal membership. Each
 * action validates its input and then changes `db` in place, while `dataFor` reads back what the
 * member may see. A failed check leaves the action through `refuse`, and `changeShops` then never
 * stores the working copy. Most company actions start with `managedCompany`, which finds the
 * record and checks the member's role. A person joins in two steps: an invitation is stored first,
 * and accepting it turns it into a team entry.
 */
import { MANAGER_ROLES, companyPlans, holdsRole, INVITABLE_ROLES, planOf } from '@/core/companies';
import type { StudioCompany } from '@/core/wire/studio/companies';
import { hasKey } from '@/lib/collections';
import { numberOf } from '@/lib/digits';
import { DAY } from '@/lib/durations';
import { countedAfterPreposition } from '@/locale/counted';
import { normalizePhone } from '@/locale/phones';
import { readInteger, readText } from '@/shop/rules/input';

import { iso, orRefuse, refuse, text, textUpTo } from '../http';
import { notify } from '../notices';
import { currencyIn, endOfDay } from './input';
import type { Context, StudioPart } from './part';
import { storeProfile } from './stores';

type Input = Record<string, unknown>;

const MAX_BRANCHES = 50;
const LONG = 4000;

/** Companies and their teams, and the shoppers' membership. */
export const companies: StudioPart = {
  actions: {
    'company.create'({ db, me, newId }, input) {
      if (db.companies.some(({ owner }) => owner === me.id)) refuse(409, 'لديك شركة بالفعل.');
      // The owner is also a team entry, so they take up one of the plan's seats. With an approval
      // limit of 0, an order with a positive total waits for approval unless its buyer has a
      // manager role.
      db.companies.push({
        id: newId(),
        name: nameIn(input),
        owner: me.id,
        plan: 'starter',
        currency: 'EGP',
        approvalLimit: 0,
        description: '',
        hours: '',
        returns: '',
        holidayUntil: '',
        logo: '',
        cover: '',
        branches: [],
        members: [{ user: me.id, name: me.name, role: 'owner', active: true }],
      });
    },

    'company.save'(context, input) {
      const { db } = context;
      const company = managedCompany(context, input);
      const { holidayUntil } = input;
      const currency = currencyIn(input);
      const returns = textUpTo(input.returns, LONG);
      // Each order contains the revision of the return terms that applied when it was placed.
      if (returns !== company.returns) {
        // A company without an entry counts as revision 1, so its first change stores 2 and the
        // next one 3. The comparison has to come before `Object.assign`, which overwrites the old
        // terms.
        db.revisions[company.id] = (db.revisions[company.id] ?? 1) + 1;
      }
      const name = nameIn(input);
      Object.assign(company, {
        name,
        currency,
        returns,
        description: textUpTo(input.description, LONG),
        hours: orRefuse(() => readText(input.hours, 0, 300, 'أوقات العمل')),
        holidayUntil: holidayUntil ? endOfDay(holidayUntil, 'راجع تاريخ الإجازة.') : '',
        approvalLimit: orRefuse(() =>
          readInteger(input.approvalLimit, 0, 10_000_000_000, 'حد الموافقة'),
        ),
      });
      // Offers carry their own copy of the company's name, so a rename has to reach each of them.
      for (const offer of db.offers) if (offer.company === company.id) offer.sellerName = name;
    },

    'company.branch'(context, input) {
      const { branches } = managedCompany(context, input);
      if (branches.length >= MAX_BRANCHES)
        refuse(409, `لديك ${MAX_BRANCHES} فرعًا، وهو الحد الأقصى.`);
      const texts = orRefuse(() => ({
        name: readText(input.name, 2, 80, 'اسم الفرع'),
        address: readText(input.address, 5, 300, 'العنوان'),
        area: readText(input.area, 0, 120, 'منطقة الخدمة'),
      }));
      const radius = numberOf(input.radius);
      // Written as a negation so that NaN is refused too; `radius <= 0` would let it through.
      if (!(radius > 0)) refuse(400, 'اكتب نطاق خدمة أكبر من صفر.');
      branches.push({ id: context.newId(), ...texts, radius });
    },

    'company.brand'(context, input) {
      const company = managedCompany(context, input);
      // One picture is changed per call: if both are sent, the logo wins and the cover is ignored.
      const field = (['logo', 'cover'] as const).find((name) => typeof input[name] === 'string');
      const picture = field ? text(input[field]) : '';
      // Accepts a single file name directly under `/media/`: `/media/a.png` passes,
      // `/media/x/a.png` doesn't.
      if (!field || !/^\/media\/[\w.-]+$/.test(picture)) return refuse(400, 'اختر صورة مرفوعة.');
      company[field] = picture;
    },

    'company.plan'(context, input) {
      const company = managedCompany(context, input);
      if (!hasKey(companyPlans, input.plan)) return refuse(400, 'اختر باقة.');
      if (input.consent !== true) refuse(400, 'أكّد تغيير الباقة.');
      const { members, offers } = companyPlans[input.plan];
      const offerCount = context.db.offers.filter((offer) => offer.company === company.id).length;
      // The present team and offers only have to fit, hence `>`. With room for 5 members, a team
      // of 5 may switch to the plan, though `refuseFullTeam` would then stop a sixth.
      if (countActive(company) > members || offerCount > offers) {
        refuse(409, 'فريقك أو عروضك أكثر مما تسمح به هذه الباقة.');
      }
      company.plan = input.plan;
    },

    'company.invite'(context, input) {
      const { db, state, me } = context;
      const company = managedCompany(context, input);
      const role = String(input.role);
      if (!INVITABLE_ROLES.includes(role)) refuse(400, 'اختر الصلاحية.');
      const phone = normalizePhone(text(input.phone));
      const account = [...state.accounts.values()].find((account) => account.phone === phone);
      if (!account) return refuse(404, 'لا يوجد حساب بهذا الرقم.');
      // Only active members are turned away, so someone whose access was revoked can be invited
      // again.
      if (company.members.some(({ user, active }) => user === account.id && active)) {
        refuse(409, 'هذا الشخص في الفريق بالفعل.');
      }
      refuseFullTeam(company);
      // A new invitation replaces the person's earlier one to this company, so the latest role
      // counts.
      db.invitations = [
        ...db.invitations.filter(
          (invitation) => invitation.company !== company.id || invitation.user !== account.id,
        ),
        { id: context.newId(), company: company.id, user: account.id, role },
      ];
      // Notices go to `state`, which isn't part of the copied shop data, so this comes after all
      // the checks.
      notify(state, account.id, {
        title: 'دعوة إلى فريق شركة',
        body: company.name,
        route: '/studio?section=company',
        kind: 'business',
        tab: 'business',
        from: me.id,
      });
    },

    'company.accept'({ db, me }, { invite, id }) {
      // The invitation must be addressed to this member; knowing its id isn't enough.
      const invitation = db.invitations.find(
        (invitation) =>
          invitation.id === invite && invitation.company === id && invitation.user === me.id,
      );
      const company = db.companies.find((company) => company.id === invitation?.company);
      if (!invitation || !company) return refuse(404, 'هذه الدعوة لم تعد متاحة.');
      // Checked again because open invitations don't reserve seats, and the team may have filled
      // up since.
      refuseFullTeam(company);
      // Dropping the old entry first keeps a returning member from being listed twice, once
      // inactive and once active.
      company.members = [
        ...company.members.filter(({ user }) => user !== me.id),
        { user: me.id, name: me.name, role: invitation.role, active: true },
      ];
      db.invitations = db.invitations.filter((entry) => entry !== invitation);
    },

    'company.revoke'(context, input) {
      const member = managedCompany(context, input).members.find(({ user }) => user === input.user);
      if (!member) return refuse(404, 'هذا الشخص ليس في الفريق.');
      if (member.role === 'owner') refuse(403, 'لا يمكن إلغاء وصول المالك.');
      // The entry stays but no longer counts towards the plan's seats, and `dataFor` stops listing
      // the company for this person.
      member.active = false;
    },

    'membership.start'({ state, db, me, now }, { consent }) {
      if (consent !== true) refuse(400, 'وافق على شروط العضوية أولًا.');
      // ISO texts compare in order of time, and the empty text for a missing membership sorts
      // before any date. At the exact moment of expiry a new membership can start, and
      // `membership.toggle` already refuses.
      if ((db.memberships[me.id]?.expires ?? '') > now) refuse(409, 'عضويتك سارية بالفعل.');
      db.memberships[me.id] = { expires: iso(state.now() + 30 * DAY), active: true, shipments: 0 };
    },
    'membership.toggle'({ db, me, now }, { active }) {
      const membership = db.memberships[me.id];
      if (!membership || membership.expires <= now) return refuse(409, 'انتهت عضويتك.');
      membership.active = active === true;
    },
  },

  dataFor({ db, me }) {
    const { expires, active = false } = db.memberships[me.id] ?? {};
    return {
      companies: db.companies
        .filter(({ members }) => members.some((member) => member.user === me.id && member.active))
        // Only the owner sees the company's verification.
        .map((company) =>
          company.owner === me.id ? company : { ...company, verification: undefined },
        ),
      invitations: db.invitations
        .filter(({ user }) => user === me.id)
        .map(({ id, company, role }) => ({
          id,
          company,
          role,
          name: db.companies.find((store) => store.id === company)?.name ?? '',
        })),
      stores: db.companies.map((company) => storeProfile(db, company)),
      membership: { active, ...(expires && { expires }) },
    };
  },
};

/**
 * An unknown company and a missing role get the same refusal. The result is the record in `db`
 * itself, so what callers change on it is kept.
 */
function managedCompany({ db, me }: Context, { id }: Input): StudioCompany {
  const company = db.companies.find((company) => company.id === id);
  return company && holdsRole([company], company.id, me.id, MANAGER_ROLES)
    ? company
    : refuse(403, 'إدارة الشركة متاحة لمالكها ومديريها فقط.');
}

const countActive = ({ members }: StudioCompany) => members.filter(({ active }) => active).length;

function refuseFullTeam(company: StudioCompany): void {
  const { members } = planOf(company);
  // Asks for room for one more, so a team that exactly fills its plan is refused.
  if (countActive(company) >= members)
    refuse(409, `باقة الشركة تسمح بـ${countedAfterPreposition(members, 'عضو')} فقط.`);
}

const nameIn = ({ name }: Input) => orRefuse(() => readText(name, 2, 100, 'اسم الشركة'));
