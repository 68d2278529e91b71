/*
 * Shares a file by downloading it, and a text through the browser's share dialog or, where there
 * is none, the clipboard.
 */
import { asWritten } from '@/lib/ltr';

import { showAlert } from '../alerts';
import { files } from '../files';
import { say } from '../page/draw';
import type { Share } from './types';

export const share: Share = {
  canShareFiles: async () => true,

  async file(uri, { mimeType }) {
    const name = decodeURIComponent(uri.slice(uri.lastIndexOf('/') + 1));
    const link = document.createElement('a');
    link.href = URL.createObjectURL(await files.formPart(uri, name, mimeType));
    link.download = name;
    link.click();
    // The browser reads the address a moment after the click.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  },

  async text(message, { title, url } = {}) {
    if ('share' in navigator) {
      // Closing the share dialog rejects with an `AbortError`, which counts as done; other
      // failures reach the caller.
      await navigator.share({ title, text: message, url }).catch(ignoreCancel);
      return;
    }
    const fullMessage = url && !message.includes(url) ? `${message}\n${url}` : message;
    // The cast is needed because TypeScript believes every `navigator` has `share`, and narrows it
    // to `never` here. If copying fails, the alert doesn't appear.
    await (navigator as Navigator).clipboard.writeText(fullMessage);
    showAlert(say('تم النسخ', 'Copied'), fullMessage.split('\n').map(asWritten).join('\n'));
  },
};

function ignoreCancel(failure: unknown): void {
  if (!(failure instanceof DOMException && failure.name === 'AbortError')) throw failure;
}
