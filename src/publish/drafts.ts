import { serial } from '@/lib/serial';
import { files } from '@/platform/files';
import { draftFolder } from '@/upload/folders';

/** All reads and writes of drafts wait for one another. */
export const draftQueue = serial();

/** A user's drafts on one server stay apart from everybody else's. */
export function publishDraftScope(mode: string, userId: number, origin: string): string {
  return `${mode}-${userId}-${mode === 'live' ? encodeURIComponent(origin) : 'local'}`;
}

export function clearPublishDraft(scope: string): Promise<void> {
  return draftQueue(() => files.remove(draftFolder(scope)));
}
