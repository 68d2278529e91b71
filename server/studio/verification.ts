/*
 * Keeps a company's verification as one record on the company, which goes from `pending` to
 * `verified` or `rejected`. The owner's request writes it once all the details pass their checks.
 * A staff member's review then settles it and notifies the owner. Staff also get the queue of
 * pending companies, which is empty for everyone else.
 */
import { httpsUrl } from '@/lib/httpsUrl';
import { readText } from '@/shop/rules/input';

import { orRefuse, refuse, text } from '../http';
import { notify } from '../notices';
import type { StudioPart } from './part';

/** Owners ask for their company's verification, and the staff check their evidence. */
export const verification: StudioPart = {
  actions: {
    'company.verification.request'({ db, me, now }, input) {
      const company = db.companies.find(({ id, owner }) => id === input.id && owner === me.id);
      if (!company) return refuse(403, 'طلب التوثيق متاح لمالك الشركة فقط.');
      if (company.verification?.status === 'verified') refuse(409, 'شركتك موثقة بالفعل.');
      if (input.consent !== true) refuse(400, 'أكّد أنك مخوّل بتمثيل الشركة أولًا.');
      const legalName = orRefuse(() => readText(input.legalName, 3, 500, 'الاسم القانوني'));
      const website = httpsUrl(text(input.website));
      if (!website) return refuse(400, 'اكتب رابط موقع الشركة الرسمي كاملًا، ويبدأ بـ https.');
      const email = text(input.email).toLowerCase();
      const domain = website.hostname.replace(/^www\./, '');
      if (!/^[^\s@]+@[^\s@]+$/.test(email) || !isWithin(email.split('@')[1]!, domain)) {
        refuse(400, 'استخدم بريدًا على نطاق موقع الشركة نفسه.');
      }
      const evidence = text(input.evidence);
      if (evidence.length < 10 || evidence.length > 1500) {
        refuse(400, 'اكتب مرجع السجل التجاري وتفويضك بتمثيل الشركة.');
      }
      // A pending or rejected company can apply again. The new record replaces the old one,
      // including the reason for a rejection.
      company.verification = {
        status: 'pending',
        reason: '',
        legalName,
        website: website.href,
        email,
        evidence,
        requestedAt: now,
      };
    },

    'company.verification.review'({ state, db, me }, input) {
      if (!me.staffRole) refuse(403, 'مراجعة الطلبات متاحة لفريق تافريو فقط.');
      const company = db.companies.find(({ id }) => id === input.id);
      const request = company?.verification;
      // `requestedAt` serves as the request's version. If the owner applies again while a reviewer
      // has the old details open, the times differ and the decision is refused. A missing company
      // also ends here, which is why `company!` holds below.
      if (request?.status !== 'pending' || request.requestedAt !== input.requestedAt) {
        return refuse(409, 'تغيّر هذا الطلب منذ فتحته. حدّث الصفحة وراجعه من جديد.');
      }
      const isApproved = input.approve === true;
      // Only an approval needs both confirmations; a rejection needs just the reason.
      if (isApproved && !(input.domainChecked === true && input.authorityChecked === true)) {
        refuse(400, 'تحقق من النطاق ومن التفويض قبل الاعتماد.');
      }
      const reason = text(input.reason);
      if (reason.length < 5 || reason.length > 1500) refuse(400, 'اكتب نتيجة المراجعة.');
      request.status = isApproved ? 'verified' : 'rejected';
      request.reason = reason;
      notify(state, company!.owner, {
        title: isApproved ? 'تم توثيق شركتك' : 'طلب توثيق شركتك يحتاج تصحيحًا',
        body: reason,
        route: '/verification',
        kind: 'business',
        tab: 'business',
      });
    },
  },

  dataFor: ({ db, me }) => ({
    canReviewVerification: Boolean(me.staffRole),
    verificationQueue: me.staffRole
      ? db.companies.filter((company) => company.verification?.status === 'pending')
      : [],
  }),
};

/**
 * The dot keeps out lookalikes: `notexample.com` ends with `example.com` but isn't within it.
 */
const isWithin = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`);
