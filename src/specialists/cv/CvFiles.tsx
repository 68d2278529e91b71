/*
 * Renders the card for the PDFs of a CV: first those attached to the profile, then uploaded files
 * whose id the profile lacks, then a button that picks another. Presses go through the workspace's
 * run under a key that busyWith reads back, which ties the progress mark to the pressed button.
 * Attaching a file saves the whole profile with one entry more, while removal deletes the upload
 * first and brings the workspace state up to date afterwards.
 */
import FileText from 'lucide-react-native/icons/file-text';

import { openResume, pickResume, removeResume } from '@/core/privateFiles';
import type { ResumeFile } from '@/core/wire/privateFiles';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { IconTile } from '@/kit/controls/menu';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { fileTitle } from '@/locale/fileTitle';

import { MAX_CV_FILES } from '../jobs/rules';
import { useSpecialistWorkspace } from '../workspace';

/** The PDF files of the CV, and uploaded files that aren't attached to it. */
export function CvFiles() {
  const { state, run, busyWith, send, reload } = useSpecialistWorkspace();
  const { profile, files } = state;
  // Splits the two lists below and also tells removeFile which follow-up a deletion needs.
  const attachedIds = new Set(profile.files.map(({ id }) => id));

  async function addFile() {
    // Both checks run before pickResume, so a member without a headline or with a full list is
    // refused before choosing a file. The message here and the hint under the button spell out
    // five, so they have to change together with MAX_CV_FILES.
    if (!profile.headline) throw new Error('أكمل السيرة أولًا.');
    if (profile.files.length >= MAX_CV_FILES) throw new Error('الحد خمسة ملفات؛ احذف ملفًا أولًا.');
    const file = await pickResume();
    // An empty result from the picker ends the action quietly, with nothing saved.
    if (file) await attachFile(file);
  }

  // The file is added to the state that send hands in, and the rendered state serves only when
  // there is none. Building from the rendered profile alone could drop a change that arrived
  // since.
  const attachFile = (file: ResumeFile) =>
    send('cv.save', (newest) => withFile(newest ?? state, file));

  // If removeResume throws, the profile keeps its entry for the file. Afterwards an attached file
  // must also leave the profile, while an unattached one has no entry there and needs just a fresh
  // state.
  async function removeFile(file: ResumeFile) {
    await removeResume(file);
    if (attachedIds.has(file.id)) await send('cv.file.remove', { id: file.id });
    else await reload();
  }

  // The title is part of the key because one file has two buttons: with the id alone, opening a
  // file would also mark its delete button as busy. The red look comes from comparing the function
  // itself, so a wrapped removeFile would lose it.
  const fileButton = (
    title: string,
    file: ResumeFile,
    action: (file: ResumeFile) => Promise<void>,
  ) => (
    <SmallButton
      danger={action === removeFile}
      title={title}
      busy={busyWith(`${title} ${file.id}`)}
      onPress={() => void run(`${title} ${file.id}`, () => action(file))}
    />
  );

  return (
    <Card>
      {profile.files.map((file) => (
        <Box key={file.id} style={styles.file}>
          <FileName name={file.name} />
          <SmallButtons>
            {fileButton('فتح أو مشاركة الملف', file, openResume)}
            {fileButton('حذف الملف وإيقاف مشاركته', file, removeFile)}
          </SmallButtons>
        </Box>
      ))}
      {files
        .filter(({ id }) => !attachedIds.has(id))
        .map((file) => (
          <Box key={file.id} style={styles.file}>
            <FileName name={file.name} note="ملف غير مرفق: " />
            <SmallButtons>
              {fileButton('إرفاق بالسيرة', file, attachFile)}
              {fileButton('حذف الملف', file, removeFile)}
            </SmallButtons>
          </Box>
        ))}
      <Button
        outline
        title="إضافة ملف PDF للسيرة"
        busy={busyWith('add')}
        onPress={() => void run('add', addFile)}
      />
      <Text size={13} color={colors.ink2}>
        حتى 5 ملفات PDF. سحب الطلب يوقف الوصول داخل تافريو، ولا يسترجع نسخة سبق لصاحب العمل تنزيلها.
      </Text>
    </Card>
  );
}

/**
 * Returns the bare profile, which is what cv.save takes, with the file at the end of a new array;
 * the given state stays unchanged.
 */
const withFile = ({ profile }: Pick<SpecialistsState, 'profile'>, file: ResumeFile) => ({
  ...profile,
  files: [...profile.files, file],
});

function FileName({ name, note }: { name: string; note?: string }) {
  return (
    <Box style={ui.row}>
      <IconTile Icon={FileText} size={36} />
      <Box style={styles.name}>
        {note ? (
          <Text size={13} color={colors.ink2}>
            {note}
          </Text>
        ) : null}
        <Text userContent weight="medium">
          {fileTitle(name)}
        </Text>
      </Box>
    </Box>
  );
}

const styles = {
  file: { gap: 8, paddingBottom: 8 },
  name: { flex: 1 },
} as const;
