import { Hono } from 'hono';

import type { IdentityStatus } from '@/core/wire/identity';
import { asciiDigits } from '@/lib/digits';

import { iso, member, refuse, text, type Caller } from '../http';
import type { Account } from '../state';

const PAPERS = ['front', 'back', 'selfie'];
const PHOTO_LIMIT = 8_388_608;

export const identityOf = ({ verified, identityRequest, createdAt }: Account): IdentityStatus => ({
  verifiedAt: verified ? iso(createdAt) : null,
  request: identityRequest,
});

/** Requests for the badge of a proven identity; a person of the staff decides them. */
export function identity(): Hono<Caller> {
  return new Hono<Caller>()
    .get('/api/m/kyc', (call) => call.json(identityOf(member(call))))

    .post('/api/m/kyc', async (call) => {
      const account = member(call);
      if (account.verified || account.identityRequest?.status === 'pending') {
        refuse(409, 'طلبك مسجل بالفعل.');
      }
      const form = await call.req.formData().catch(() => refuse(400, 'أرفق الصور الثلاث.'));
      if (text(form.get('fullName')).split(/\s+/).length < 3) {
        refuse(400, 'اكتب اسمك كاملًا كما في البطاقة.');
      }
      if (!/^[23]\d{13}$/.test(asciiDigits(text(form.get('nationalId'))))) {
        refuse(400, 'راجع الرقم القومي.');
      }
      if (form.get('consent') !== 'yes') refuse(400, 'وافق على استخدام الصور أولًا.');
      for (const paper of PAPERS) {
        const photo = form.get(paper);
        if (!(photo instanceof Blob) || !photo.type.startsWith('image/')) {
          return refuse(400, 'أرفق الصور الثلاث.');
        }
        if (photo.size > PHOTO_LIMIT) refuse(413, 'الصورة أكبر من 8 ميجا.');
      }
      // Nobody here looks at the photos, so none is kept.
      account.identityRequest = { status: 'pending' };
      return call.json(identityOf(account));
    });
}
