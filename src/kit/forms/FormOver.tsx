import { useRef, useState } from 'react';

import { leavesOpen } from '@/core/keyedWrites';
import { media } from '@/core/media';
import { pickCatalogPhoto } from '@/core/privateFiles';
import { useSession } from '@/core/SessionProvider';

import { RetryImage } from '../content/RetryImage';
import { Button } from '../controls/Button';
import { Alert, mayLeave } from '../frames/Alert';
import { OverPage } from '../frames/OverPage';
import { useGoOn } from '../frames/useGoOn';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors, radius } from '../look/theme';
import { ui } from '../look/ui';
import { FormFields } from './FormFields';
import { entriesOf, readForm, type Entries, type FormField, type FormRecord } from './formModel';
import { FormPage } from './FormPage';
import { useForm, type Form } from './useForm';
import { useStillOpen } from './useStillOpen';

/** One of a workspace's many forms, as data. */
export interface PageForm<Fields extends readonly FormField[] = readonly FormField[]> {
  title: string;
  /** A few words over the fields. */
  intro?: string;
  fields: Fields;
  record?: Partial<FormRecord<Fields>>;
  /** The words of the button, where they say more than that it saves. */
  action?: string;
  /** Hears what was typed when somebody leaves without saving. */
  leave?: (typed: Entries) => void;
  /**
   * The page closes once this has gone through. A function that it gives leads on from there: never
   * somebody who has left the form meanwhile.
   */
  save: (record: FormRecord<Fields>) => unknown;
  /**
   * The same form over what stands on the server by now. What was typed is then saved as it was typed, and
   * what nobody touched as it is there.
   */
  anew?: () => Promise<PageForm<Fields>>;
  /** A title and a sentence to say then, where the page itself shows nothing new. */
  done?: readonly [title: string, message: string];
}

export type OpenForm = <const Fields extends readonly FormField[]>(form: PageForm<Fields>) => void;

/**
 * Opens a form over a part of what others change, too. Before it is saved, `formOf` makes it anew from what
 * stands there by then; `youngerThan` is for `latest` of `useDocument`.
 */
export type EditForm<Whole> = <const Fields extends readonly FormField[]>(
  formOf: (whole: Whole) => PageForm<Fields>,
  youngerThan?: number,
) => void;

export const editing =
  <Whole,>(
    open: OpenForm,
    whole: Whole,
    latest: (youngerThan?: number) => Promise<Whole>,
  ): EditForm<Whole> =>
  (formOf, youngerThan) =>
    open({ ...formOf(whole), anew: async () => formOf(await latest(youngerThan)) });

/** The forms of a page: `open` puts one over it, and `over` is what the page draws for that. */
export function useFormOver(photos?: FormOverProps['photos']) {
  const [form, setForm] = useState<PageForm>();
  const open: OpenForm = (next) => setForm(anyForm(next));
  const goOn = useGoOn();
  const over = form ? (
    <FormOver
      form={form}
      photos={photos}
      onClose={() => setForm(undefined)}
      onDone={(done) => goOn(() => Alert.alert(...done))}
    />
  ) : null;
  return { open, over };
}

/** For whoever keeps an open form: which fields it has no longer matters. */
export const anyForm = <const Fields extends readonly FormField[]>(form: PageForm<Fields>) =>
  form as unknown as PageForm;

interface FormOverProps {
  form: PageForm;
  /** Fields that hold a public picture's address, each with the button that fills it. */
  photos?: readonly { key: string; label: string }[];
  onClose: () => void;
  onDone: (words: NonNullable<PageForm['done']>) => void;
}

/** A form over the page that it belongs to. */
function FormOver({
  form: { title, intro, fields, record, action = 'حفظ ومتابعة', leave, save, anew, done },
  photos = [],
  onClose,
  onDone,
}: FormOverProps) {
  const form = useForm(fields, record);
  const isOpen = useStillOpen();
  const reload = useSession((session) => session.reload);
  const lost = useRef(false);
  async function cancel() {
    if (!(await mayLeave(form.changed && !leave))) return;
    leave?.(form.entries);
    onClose();
    // A save without a reply may have gone through: the page behind shows it, or it would be done again.
    if (lost.current) void reload();
  }
  return (
    <OverPage title={title} onClose={() => void cancel()}>
      <FormPage
        form={form}
        action={action}
        save={async (filled) => {
          const newest = anew && (await anew());
          // Whoever has left changes behind meanwhile was asked, and wants nothing saved.
          if (form.changed && !isOpen()) return;
          const saving = Promise.resolve(newest ? saveOver(newest, form.typed()) : save(filled));
          saving.catch((failure) => {
            if (leavesOpen(failure)) lost.current = true;
          });
          const goOn = await saving;
          if (!isOpen()) return;
          onClose();
          if (typeof goOn === 'function') goOn();
          if (done) onDone(done);
        }}
        onCancel={() => void cancel()}
      >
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

function saveOver({ fields, record = {}, save }: PageForm, typed: Entries): unknown {
  const { record: filled, faults } = readForm(fields, { ...entriesOf(fields, record), ...typed });
  const [fault] = Object.values(faults);
  if (fault) throw new Error(fault);
  return save(filled as FormRecord<readonly FormField[]>);
}

interface PublicPhotoProps {
  label: string;
  field: string;
  form: Pick<Form, 'entries' | 'set' | 'run'>;
}

/** Fills a field with the address of a picture, and shows which one it is. */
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
