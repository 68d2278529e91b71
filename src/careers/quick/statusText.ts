import { translate } from '@/locale/translate';

import { isQuickStatus, QUICK_STATUS_LABELS } from '../quickStatuses';

/** Nothing for a status that this version doesn't know. */
export const statusText = (status: string): string =>
  isQuickStatus(status) ? translate(QUICK_STATUS_LABELS[status]) : '';
