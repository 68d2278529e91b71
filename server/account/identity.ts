/*
 * Takes a member's application for the verified badge and reports how it stands. A POST checks the
 * form step by step and stores nothing until the last photo has passed. Then it keeps the papers
 * in `state.identityPapers` and marks the request on the account as pending. Both routes answer
 * with a status built from the account alone, so neither sends the papers back.
 */
import { Hono } from 'hono';

import type { IdentityStatus } from '@/core/wire/identity';
import { asciiDigits } from '@/lib/digits';
import { MAX_BYTES } from '@/lib/fileSizes';

import type { StoredFile } from '../files';
import { iso, member, refuse, text, type HonoEnv } from '../http';
import type { Account, State } from '../state';

/** The papers that a member sends to get verified. */
export interface IdentityPapers {
  at: number;
  fullName: string;
  nationalId: string;
  /** The identity card's front and back, and a selfie with the card. */
  photos: StoredFile[];
}

const PAPERS = ['front', 'back', 'selfie'];

/**
 * A verified account without a recorded date reports its creation date, so `verifiedAt` is null
 * only for members who aren't verified.
 */
export const identityStatusOf = ({
  verified,
  verifiedAt,
  identityRequest,
  createdAt,
}: Account): IdentityStatus => ({
  verifiedAt: verified ? iso(verifiedAt ?? createdAt) : null,
  request: identityRequest,
});

/** Requests for the verified badge. The staff decide them. */
export function identity(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>()
    .get('/api/m/kyc', (call) => call.json(identityStatusOf(member(call))))

    .post('/api/m/kyc', async (call) => {
      const account = member(call);
      // Only a pending request blocks a new one. After any other outcome the member can apply
      // again, and the new papers replace the old ones under the same account id.
      if (account.verified || account.identityRequest?.status === 'pending') {
        refuse(409, 'طلبك مسجل بالفعل.');
      }
      const form = await call.req.formData().catch(() => refuse(400, 'أرفق الصور الثلاث.'));
      const fullName = text(form.get('fullName'));
      const nationalId = asciiDigits(text(form.get('nationalId')));
      if (fullName.split(/\s+/).length < 3) {
        refuse(400, 'اكتب اسمك كاملًا كما في البطاقة.');
      }
      // The digits were converted before this, because `\d` matches only ASCII digits and would
      // refuse a number typed in Arabic ones.
      if (!/^[23]\d{13}$/.test(nationalId)) {
        refuse(400, 'راجع الرقم القومي.');
      }
      if (form.get('consent') !== 'yes') refuse(400, 'وافق على استخدام الصور أولًا.');
      const photos: StoredFile[] = [];
      for (const paper of PAPERS) {
        const photo = form.get(paper);
        if (!(photo instanceof Blob) || !photo.type.startsWith('image/')) {
          return refuse(400, 'أرفق الصور الثلاث.');
        }
        if (photo.size > MAX_BYTES.photo) refuse(413, 'الصورة أكبر من 8 ميجا.');
        const bytes = await photo.arrayBuffer();
        photos.push({ owner: account.id, name: paper, type: photo.type, bytes });
      }
      state.identityPapers.set(account.id, { at: state.now(), fullName, nationalId, photos });
      account.identityRequest = { status: 'pending' };
      return call.json(identityStatusOf(account));
    });
}
