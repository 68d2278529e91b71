import { useRef, useState } from 'react';

import { isOutcomeUnknown } from '@/core/keyedWrites';
import { media } from '@/core/media';
import { pickCatalogPhoto } from '@/core/privateFiles';
import { useSession } from '@/core/SessionProvider';

import { RetryImage } from '../content/RetryImage';
import { Button } from '../controls/Button';
import { Alert, mayLeave } from '../frames/Alert';
import { OverPage } from '../frames/OverPage';
import { useWhenInFront } from '../frames/useWhenInFront';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors, radius } from '../look/theme';
import { ui } from '../look/ui';
import { FormFields } from './FormFields';
import { entriesOf, readForm, type Entries, type FormField, type FormRecord } from './formModel';
import { FormPage } from './FormPage';
import { useForm, type Form } from './useForm';
import { useStillOpen } from './useStillOpen';

/** Describes a form that opens over a page. */
export interface PageForm<Fields extends readonly FormField[] = readonly FormField[]> {
  title: string;
  /** A text above the fields. */
  intro?: string;
  fields: Fields;
  /** The values that the fields begin with. */
  initial?: Partial<FormRecord<Fields>>;
  /** The label of the main button; by default "save and continue". */
  action?: string;
  /** Called with the entries if the user leaves without saving, which then needs no confirmation. */
  onLeave?: (typed: Entries) => void;
  /** The form closes when this succeeds. If it returns a function, that runs next, unless the user has left. */
  save: (record: FormRecord<Fields>) => unknown;
  /**
   * Builds the form again from the server's current data. It is called before saving: fields that the user
   * didn't change are saved with the current values.
   */
  rebuild?: () => Promise<PageForm<Fields>>;
  /** The title and text of an alert after saving, if the page itself doesn't show the change. */
  done?: readonly [title: string, message: string];
}

export type OpenForm = <const Fields extends readonly FormField[]>(form: PageForm<Fields>) => void;

/**
 * Opens a form for data that other people may change at the same time. Before saving, `formOf` builds the
 * form again from the current data. `maxAgeMs` is passed to `getRecent` of `useDocument`.
 */
export type EditForm<Data> = <const Fields extends readonly FormField[]>(
  formOf: (data: Data) => PageForm<Fields>,
  maxAgeMs?: number,
) => void;

export const makeEdit =
  <Data,>(
    open: OpenForm,
    data: Data,
    getRecent: (maxAgeMs?: number) => Promise<Data>,
  ): EditForm<Data> =>
  (formOf, maxAgeMs) =>
    open({ ...formOf(data), rebuild: async () => formOf(await getRecent(maxAgeMs)) });

/** Shows forms over a page: `open` opens a form, and the page has to render `element`. */
export function useFormOver(photos?: FormOverProps['photos']) {
  const [form, setForm] = useState<PageForm>();
  const open: OpenForm = (next) => setForm(anyForm(next));
  const whenInFront = useWhenInFront();
  const element = form ? (
    <FormOver
      form={form}
      photos={photos}
      onClose={() => setForm(undefined)}
      onDone={(texts) => whenInFront(() => Alert.alert(...texts))}
    />
  ) : null;
  return { open, element };
}

/** Drops the types of the fields, so that one state can hold any form. */
export const anyForm = <const Fields extends readonly FormField[]>(form: PageForm<Fields>) =>
  form as unknown as PageForm;

interface FormOverProps {
  form: PageForm;
  /** Fields for the address of a public picture. Below each is a button with this label to choose a picture. */
  photos?: readonly { key: string; label: string }[];
  onClose: () => void;
  onDone: (words: NonNullable<PageForm['done']>) => void;
}

function FormOver({
  form: { title, intro, fields, initial, action = 'حفظ ومتابعة', onLeave, save, rebuild, done },
  photos = [],
  onClose,
  onDone,
}: FormOverProps) {
  const form = useForm(fields, initial);
  const isOpen = useStillOpen();
  const reload = useSession((session) => session.reload);
  const maybeSaved = useRef(false);
  async function cancel() {
    if (!(await mayLeave(form.changed && !onLeave))) return;
    onLeave?.(form.entries);
    onClose();
    // A save without a reply may have succeeded. The page loads again to show it, or the user would save twice.
    if (maybeSaved.current) void reload();
  }

  /** Whether the user has left the form during a save, and agreed to lose the changes. */
  const isGivenUp = () => form.changed && !isOpen();

  async function saveAndClose(typedRecord: FormRecord<readonly FormField[]>) {
    const newest = await rebuild?.().catch((failure) => {
      if (!isGivenUp()) throw failure;
    });
    if (isGivenUp()) return;
    const reply = newest ? saveChanges(newest, form.changedEntries()) : save(typedRecord);
    const runNext = await Promise.resolve(reply).catch((failure) => {
      if (isOutcomeUnknown(failure)) maybeSaved.current = true;
      throw failure;
    });
    if (!isOpen()) return;
    onClose();
    if (typeof runNext === 'function') runNext();
    if (done) onDone(done);
  }

  return (
    <OverPage title={title} onClose={() => void cancel()}>
      <FormPage form={form} action={action} save={saveAndClose} onCancel={() => void cancel()}>
        {intro ? <Text color={colors.ink2}>{intro}</Text> : null}
        <FormFields
          form={form}
          under={Object.fromEntries(
            photos.map(({ key, label }) => [
              key,
              <PublicPhoto key={key} label={label} field={key} form={form} />,
            ]),
          )}
        />
      </FormPage>
    </OverPage>
  );
}

/** Saves the user's changes together with the current values of the other fields. */
function saveChanges({ fields, initial = {}, save }: PageForm, changes: Entries): unknown {
  const { record: merged, faults } = readForm(fields, {
    ...entriesOf(fields, initial),
    ...changes,
  });
  const [fault] = Object.values(faults);
  if (fault) throw new Error(fault);
  return save(merged as FormRecord<readonly FormField[]>);
}

interface PublicPhotoProps {
  label: string;
  field: string;
  form: Pick<Form, 'entries' | 'set' | 'run'>;
}

/** A button to choose a picture, whose address becomes the field's entry. Also shows the picture. */
function PublicPhoto({ label, field, form: { entries, set, run } }: PublicPhotoProps) {
  const address = String(entries[field] ?? '');
  const pick = () =>
    void run(async () => {
      const path = await pickCatalogPhoto();
      if (path) set(field, path);
    });
  return (
    <Box style={ui.row}>
      {address ? (
        <RetryImage source={media(address)} contentFit="cover" style={styles.photo} />
      ) : null}
      <Box style={styles.pick}>
        <Button outline title={label} onPress={pick} />
      </Box>
    </Box>
  );
}

const styles = {
  photo: { width: 48, height: 48, borderRadius: radius.md, backgroundColor: colors.lightSoft },
  pick: { flex: 1 },
} as const;
