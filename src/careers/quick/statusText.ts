import { translate } from '@/locale/translate';

import { isQuickStatus, QUICK_STATUS_LABELS } from '../quickStatuses';

/** The label of a status; empty if this version of the app doesn't know it. */
export const statusText = (status: string): string =>
  isQuickStatus(status) ? translate(QUICK_STATUS_LABELS[status]) : '';
