import { httpsUrl } from '@/lib/httpsUrl';
import { readText } from '@/shop/rules/input';

import { orRefuse, refuse, text } from '../http';
import { notify } from '../notices';
import type { StudioPart } from './part';

/** Owners ask for their company's verification, and the staff check their evidence. */
export const verification: StudioPart = {
  actions: {
    'company.verification.request'({ db, me, now }, sent) {
      const company = db.companies.find(({ id, owner }) => id === sent.id && owner === me.id);
      if (!company) return refuse(403, 'طلب التوثيق متاح لمالك الشركة فقط.');
      if (company.verification?.status === 'verified') refuse(409, 'شركتك موثقة بالفعل.');
      if (sent.consent !== true) refuse(400, 'أكّد أنك مخوّل بتمثيل الشركة أولًا.');
      const legalName = orRefuse(() => readText(sent.legalName, 3, 500, 'الاسم القانوني'));
      const website = httpsUrl(text(sent.website));
      if (!website) return refuse(400, 'اكتب رابط موقع الشركة الرسمي كاملًا، ويبدأ بـ https.');
      const email = text(sent.email).toLowerCase();
      const domain = website.hostname.replace(/^www\./, '');
      if (!/^[^\s@]+@[^\s@]+$/.test(email) || !isWithin(email.split('@')[1]!, domain)) {
        refuse(400, 'استخدم بريدًا على نطاق موقع الشركة نفسه.');
      }
      const evidence = text(sent.evidence);
      if (evidence.length < 10 || evidence.length > 1500) {
        refuse(400, 'اكتب مرجع السجل التجاري وتفويضك بتمثيل الشركة.');
      }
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

    'company.verification.review'({ state, db, me }, sent) {
      if (!me.staffRole) refuse(403, 'مراجعة الطلبات متاحة لفريق تافريو فقط.');
      const company = db.companies.find(({ id }) => id === sent.id);
      const request = company?.verification;
      if (request?.status !== 'pending' || request.requestedAt !== sent.requestedAt) {
        return refuse(409, 'تغيّر هذا الطلب منذ فتحته. حدّث الصفحة وراجعه من جديد.');
      }
      const approve = sent.approve === true;
      if (approve && !(sent.domainChecked === true && sent.authorityChecked === true)) {
        refuse(400, 'تحقق من النطاق ومن التفويض قبل الاعتماد.');
      }
      const reason = text(sent.reason);
      if (reason.length < 5 || reason.length > 1500) refuse(400, 'اكتب نتيجة المراجعة.');
      request.status = approve ? 'verified' : 'rejected';
      request.reason = reason;
      notify(state, company!.owner, {
        title: approve ? 'تم توثيق شركتك' : 'طلب توثيق شركتك يحتاج تصحيحًا',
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

const isWithin = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`);
