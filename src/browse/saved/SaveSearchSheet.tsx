import type { SearchQuery } from '../query';

export interface SaveSearchSheetProps {
  visible: boolean;
  onClose: () => void;
  defaultTitle: string;
  query: SearchQuery;
  /** The search found nothing: the alert waits for a first match. */
  available?: boolean;
  onSaved?: () => void;
}

export function SaveSearchSheet(_: SaveSearchSheetProps) {
  return null;
}
