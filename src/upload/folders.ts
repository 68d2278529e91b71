import { files } from '@/platform/files';

/** Drafts of listings, and what is known of uploads on their way. */
export const DRAFTS = `${files.documents}tavrio-publish-drafts/`;

/** Where a scope's draft is kept, and what is known of its uploads. */
export function draftFolder(scope: string): string {
  return `${DRAFTS}${scope.replace(/[^A-Za-z0-9%._-]/g, '')}/`;
}
