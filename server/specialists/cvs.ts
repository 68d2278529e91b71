/*
 * Saves members' CVs and lists the files that they uploaded for them. The uploads are found in
 * state.files by address and owner, while a CV holds only a selection of them. Each application
 * carries a CV with its own file list, which is why removing a file has to go through the member's
 * applications as well. That removal changes only these lists and leaves state.files alone.
 */
import type { ResumeFile } from '@/core/wire/privateFiles';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { httpsUrl } from '@/lib/httpsUrl';
import { MAX_CV_FILES } from '@/specialists/jobs/rules';

import { refuse, textUpTo } from '../http';
import type { Cv, State } from '../state';
import type { SpecialistPart } from './part';

/**
 * Serves both to recognize CV uploads and to cut out their id: '/api/m/cv-files/42' gives 42.
 */
const FOLDER = '/api/m/cv-files/';

export function cvPart(state: State): SpecialistPart<Pick<SpecialistsState, 'profile' | 'files'>> {
  const uploadsOf = (accountId: number): ResumeFile[] =>
    [...state.files]
      .filter(([uri, { owner }]) => uri.startsWith(FOLDER) && owner === accountId)
      .map(([uri, { name }]) => ({ id: Number(uri.slice(FOLDER.length)), name, uri }));

  /** The member's uploaded files with these ids. Refuses the files of other members. */
  function chosenFiles(accountId: number, files: unknown): ResumeFile[] {
    // The set counts a repeated id once; otherwise the size comparison below would refuse
    // duplicates. An entry without an id becomes "undefined", matches no upload and is refused
    // there.
    const ids = new Set((Array.isArray(files) ? files : []).map((file) => String(file?.id)));
    const uploads = uploadsOf(accountId).filter(({ id }) => ids.has(String(id)));
    // Fewer matches than ids means that some id is unknown or belongs to another member. With ids
    // 3 and 9, where 9 is someone else's, 1 is less than 2.
    if (uploads.length < ids.size) refuse(400, 'أحد الملفات لم يعد موجودًا.');
    if (uploads.length > MAX_CV_FILES) refuse(400, 'الحد خمسة ملفات؛ احذف ملفًا أولًا.');
    return uploads;
  }

  return {
    actions: {
      'cv.save'({ id: myId }, body) {
        const portfolio = textUpTo(body.portfolio, 1000);
        if (portfolio && !httpsUrl(portfolio))
          refuse(400, 'اكتب رابط أعمالك كاملًا، ويبدأ بـ https.');
        // If the body has no `files`, the earlier selection stays; an empty array is truthy and
        // clears it. All refusals happen before the CV is stored.
        const cv: Cv = {
          headline: textUpTo(body.headline, 1000) || refuse(400, 'اكتب المسمى المهني.'),
          experience: textUpTo(body.experience, 4000),
          education: textUpTo(body.education, 4000),
          skills: textUpTo(body.skills, 4000),
          portfolio,
          contact: textUpTo(body.contact, 1000),
          files: body.files ? chosenFiles(myId, body.files) : (state.cvs.get(myId)?.files ?? []),
        };
        state.cvs.set(myId, cv);
      },

      /** Also removes the file from the applications that it was sent with. */
      'cv.file.remove'(me, { id }) {
        const withoutFile = ({ files }: Pick<Cv, 'files'>) =>
          files.filter((file) => String(file.id) !== String(id));
        const cv = state.cvs.get(me.id) ?? NO_CV;
        // Spreading makes a new object, so the shared NO_CV is never changed. A member without a
        // CV gets an empty one stored.
        state.cvs.set(me.id, { ...cv, files: withoutFile(cv) });
        for (const { candidate, cv: sentCv } of state.specialists.applications) {
          if (candidate === me.id) sentCv.files = withoutFile(sentCv);
        }
      },
    },

    dataFor: ({ id: myId }) => ({ profile: state.cvs.get(myId) ?? NO_CV, files: uploadsOf(myId) }),
  };
}

/**
 * One object stands for every member without a CV. `Readonly` doesn't protect the array inside, so
 * nothing may be pushed to `files`.
 */
export const NO_CV: Readonly<Cv> = {
  headline: '',
  experience: '',
  education: '',
  skills: '',
  portfolio: '',
  contact: '',
  files: [],
};
