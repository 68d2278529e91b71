import Plus from 'lucide-react-native/icons/plus';
import Trash from 'lucide-react-native/icons/trash-2';
import Upload from 'lucide-react-native/icons/upload';

import { ActionButton } from '@/kit/controls/ActionButton';
import { IconButton } from '@/kit/controls/IconButton';
import { Box } from '@/kit/look/primitives';

import type { MediaKind } from './kinds';

interface MediaRowProps {
  media: MediaKind;
  /** The listing has one. */
  there: boolean;
  busy: boolean;
  onOpen: () => void;
  /** What only the owner may do. */
  onAdd?: () => void;
  onRemove?: () => void;
}

/** One kind of media: the way to see it, to put another in its place, to take it away. */
export function MediaRow({ media, there, busy, onOpen, onAdd, onRemove }: MediaRowProps) {
  const { title, icon, add } = media;
  if (!there) {
    if (!onAdd) return null;
    return <ActionButton title={add} icon={Plus} kind="soft" disabled={busy} onPress={onAdd} />;
  }
  return (
    <Box style={styles.row}>
      <ActionButton title={title} icon={icon} kind="outline" flex={1} onPress={onOpen} />
      {onAdd ? <IconButton of={Upload} label={add} disabled={busy} onPress={onAdd} /> : null}
      {onRemove ? (
        <IconButton of={Trash} label="إزالة الملف من الإعلان" disabled={busy} onPress={onRemove} />
      ) : null}
    </Box>
  );
}

const styles = { row: { flexDirection: 'row', alignItems: 'center', gap: 4 } } as const;
