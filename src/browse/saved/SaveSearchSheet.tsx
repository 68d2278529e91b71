/*
 * Asks for a name, an alert frequency and push alerts, then saves the search with them. The same
 * form serves two occasions, a plain save and an alert for a search with few or no listings, which
 * differ in their texts and in the `available` flag sent to the server.
 */
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import type { AlertFrequency } from '@/core/wire/alerts';
import { FormSheet } from '@/kit/forms/FormSheet';

import type { SearchQuery } from '../query';
import { ALERT_FREQUENCIES, FREQUENCY_NOTES, NAME_FIELD } from './fields';

interface SaveSearchSheetProps {
  visible: boolean;
  onClose: () => void;
  defaultTitle: string;
  query: SearchQuery;
  /** True if the search found few or no listings: the texts then offer an alert for new ones. */
  available?: boolean;
  onSaved?: () => void;
}

/** The form that saves a search, with alerts for new matches. */
export function SaveSearchSheet({
  visible,
  onClose,
  defaultTitle,
  query,
  available: whenAvailable = false,
  onSaved,
}: SaveSearchSheetProps) {
  // Remembers the switch after closing, so the form reopens with the user's choice, while the
  // frequency starts at 'instant' again.
  const [push, setPush] = useState(true);
  // The sheet keeps its texts while it slides away.
  const [offersAlert, setOffersAlert] = useState(whenAvailable);
  // Follows the prop only while visible: closing sets `available` back to false, which would swap
  // the texts in view.
  if (visible && offersAlert !== whenAvailable) setOffersAlert(whenAvailable);
  // The key makes a new form when the default title changes, so that its name field starts with
  // the new title.
  return (
    <FormSheet
      key={defaultTitle}
      alerts
      visible={visible}
      onClose={(entries) => {
        setPush(entries.push === true);
        onClose();
      }}
      title={offersAlert ? 'نبّهني عند التوفر' : 'احفظ البحث ونبّهني'}
      intro={
        offersAlert
          ? 'سنرسل لك إشعارًا فور نشر إعلان يطابق هذا البحث.'
          : 'ارجع لنفس الكلمات والفلاتر بلمسة، ووصلك كل جديد يطابقها.'
      }
      fields={FIELDS}
      initial={{ title: defaultTitle, frequency: 'instant', push }}
      action={offersAlert ? 'فعّل التنبيه' : 'احفظ وفعّل التنبيه'}
      save={async ({ title, ...alert }) => {
        // The page is a position in the results, not part of the search, so it is not saved.
        const { page: _page, ...kept } = query;
        await Api.saveSearch(title, kept, { ...alert, available: offersAlert });
        // Reached only if the request succeeded, so a failed save never marks the search as saved.
        onSaved?.();
      }}
    />
  );
}

/**
 * The keys must match those in `initial` and those that `save` reads.
 */
const FIELDS = [
  NAME_FIELD,
  {
    key: 'frequency',
    label: 'تكرار التنبيه',
    kind: 'choice',
    required: true,
    items: ALERT_FREQUENCIES,
    hint: (frequency: unknown) => FREQUENCY_NOTES[frequency as AlertFrequency],
  },
  {
    key: 'push',
    label: 'إشعار على الهاتف',
    kind: 'switch',
    hint: (isOn: unknown) =>
      isOn ? 'يصلك إشعار فوري على الهاتف وداخل التطبيق.' : 'داخل التطبيق فقط (في صفحة الإشعارات).',
  },
] as const;
