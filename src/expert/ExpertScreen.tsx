/*
 * Switches between the list of decision files and one open file, and lays the forms over both. The
 * specialists document is the single source: the screen stores just the open file's id and finds
 * the file in the document at each render. Forms are opened with a save function, which sends an
 * action and lets a failure reach the form. Edits carry the file's id and revision, so a change
 * made elsewhere leads to a refusal instead of being overwritten.
 */
import { useState } from 'react';

import { isOutcomeUnknown } from '@/core/keyedWrites';
import { useSession } from '@/core/SessionProvider';
import type { Id } from '@/core/wire/id';
import type { ExpertRecord } from '@/core/wire/specialists/expert';
import { AuthGate, Loaded } from '@/kit/data/states';
import { useFormOver } from '@/kit/forms/FormOver';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { useSpecialists } from '@/specialists/useSpecialists';

import { DecisionFileList } from './DecisionFileList';
import { idAndRevision } from './file/changeFile';
import { FileView } from './file/FileView';
import { candidateForm, fileForm, newFileForm, type FormRequest } from './forms';
import { sectorFor } from './sectors';
import type { ExpertSector } from './sectors/notation';

const TITLE = 'المساحات المتخصصة';

/** Decision files, which prepare a purchase or another decision with requirements, checks and choices. */
export function ExpertScreen() {
  // The document hook sits in the inner component, so it doesn't run while nobody is signed in.
  const signedIn = useSession((session) => session.user !== null);
  return signedIn ? (
    <DecisionFiles />
  ) : (
    <Screen title={TITLE}>
      <AuthGate />
    </Screen>
  );
}

function DecisionFiles() {
  const params = useRouteParams('cat', 'sector', 'listing');
  const specialists = useSpecialists();
  const { document, send, newest } = specialists;
  // The route parameters supply only the first values. Later changes come from the list through
  // `setFilter`.
  const [filter, setFilter] = useState({
    cat: params.cat ?? '',
    sector: params.sector ?? '',
    search: '',
  });
  const [openId, setOpenId] = useState<Id>();
  const form = useFormOver();

  // Undefined when no file is open or the id is no longer in the document. The screen then shows
  // the list, as it also does for a file whose sector is unknown.
  const file = document.data?.expert.find(({ id }) => id === openId);
  const sector = file && sectorFor(file.sector);
  const close = () => setOpenId(undefined);

  async function create(request: FormRequest) {
    await send('expert.create', request);
    // Runs later, when the caller invokes it, and reads the newest document at that moment. It
    // relies on the new file being first in `expert`; with no file there, the list stays open.
    return () => setOpenId(newest()?.expert[0]?.id);
  }

  /** Returns a function that saves a form. After a refusal, it uses the file's newest revision. */
  const makeSave = (action: string, { id }: ExpertRecord) => {
    // Belongs to one opened form and survives its attempts. Suppose the form sends revision 3 and
    // is refused because the file is at 4: the value is cleared, and the next attempt takes the
    // revision from the state it is given.
    let version: ReturnType<typeof idAndRevision> | undefined;
    return async (request: FormRequest) => {
      try {
        await send(action, (state) => {
          version = version ?? idAndRevision(state, id);
          return { ...version, ...request };
        });
      } catch (failure) {
        // Without a reply the form may have been saved: the next attempt repeats the same request.
        if (!isOutcomeUnknown(failure)) version = undefined;
        // Not awaited, so the form learns of the failure without waiting for the reload.
        void document.reload();
        throw failure;
      }
    };
  };

  return (
    <Screen
      title={file && sector ? file.title : TITLE}
      scroll={false}
      onBack={file && sector ? close : undefined}
    >
      <Loaded of={document}>
        {(state) =>
          file && sector ? (
            <FileView
              key={file.id}
              file={file}
              sector={sector}
              shares={state.expertShares}
              listingId={params.listing}
              specialists={specialists}
              onEdit={() => form.open(fileForm(sector, file, makeSave('expert.save', file)))}
              onAdd={(listingId) => {
                const choices = { listings: state.listings, listing: listingId };
                const save = makeSave('expert.candidate', file);
                form.open(candidateForm(sector, file, choices, save));
              }}
              onClose={close}
            />
          ) : (
            <DecisionFileList
              state={state}
              filter={filter}
              onFilter={setFilter}
              onOpen={({ id }) => setOpenId(id)}
              onStart={(newSector: ExpertSector) => form.open(newFileForm(newSector, create))}
            />
          )
        }
      </Loaded>
      {form.element}
    </Screen>
  );
}
