import { files } from '@/platform/files';

/** Folder of the listing drafts and of the records of unfinished uploads. */
export const DRAFTS_FOLDER = `${files.documents}tavrio-publish-drafts/`;

/** Folder of one scope's draft and of its upload records. */
export function draftFolder(scope: string): string {
  return `${DRAFTS_FOLDER}${scope.replace(/[^A-Za-z0-9%._-]/g, '')}/`;
}
