import Plus from 'lucide-react-native/icons/plus';
import Trash from 'lucide-react-native/icons/trash-2';
import Upload from 'lucide-react-native/icons/upload';

import { ActionButton } from '@/kit/controls/ActionButton';
import { IconButton } from '@/kit/controls/IconButton';
import { Box } from '@/kit/look/primitives';

import type { MediaKind } from './mediaKinds';

interface MediaRowProps {
  media: MediaKind;
  /** True if the listing has a file of this kind. */
  exists: boolean;
  busy: boolean;
  onOpen: () => void;
  /** Set only for the owner, like `onRemove`. */
  onAdd?: () => void;
  onRemove?: () => void;
}

/** Buttons to open, replace and remove one kind of media. */
export function MediaRow({ media, exists, busy, onOpen, onAdd, onRemove }: MediaRowProps) {
  const { title, icon, addLabel } = media;
  if (!exists) {
    if (!onAdd) return null;
    return (
      <ActionButton title={addLabel} icon={Plus} kind="soft" disabled={busy} onPress={onAdd} />
    );
  }
  return (
    <Box style={styles.row}>
      <ActionButton title={title} icon={icon} kind="outline" flex={1} onPress={onOpen} />
      {onAdd ? <IconButton of={Upload} label={addLabel} disabled={busy} onPress={onAdd} /> : null}
      {onRemove ? (
        <IconButton of={Trash} label="إزالة الملف من الإعلان" disabled={busy} onPress={onRemove} />
      ) : null}
    </Box>
  );
}

const styles = { row: { flexDirection: 'row', alignItems: 'center', gap: 4 } } as const;
