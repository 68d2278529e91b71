import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share as System } from 'react-native';

import type { Share } from './types';

export const share: Share = {
  canShareFiles: () => isAvailableAsync(),
  file: (uri, { mimeType, title, uti }) =>
    shareAsync(uri, { mimeType, dialogTitle: title, UTI: uti }),
  async text(message, { title, url } = {}) {
    // Android shares only the message, so the link is added to it.
    const fullMessage = url && !message.includes(url) ? `${message}\n${url}` : message;
    await System.share({ message: fullMessage, title }, { dialogTitle: title });
  },
};
