/*
 * Shows three totals of the member's account and shares the analytics as CSV text.
 */
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { num } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { share } from '@/platform/share';

import { useSandbox } from './sandbox';

/** The views, conversations and messages of the member's listings. */
export function ReportsSection() {
  const { analytics } = useSandbox().state;
  // A metric missing from the analytics counts as 0 on screen. The CSV doesn't use these defaults.
  const { views = 0, leads = 0, messages = 0 } = analytics;
  // Covers every metric in the object, including ones not shown above. With `views` at 12, the row
  // is `views,12`, under the header `metric,value`.
  const rows = Object.entries(analytics).map(([metric, value]) => `${metric},${value}`);
  return (
    <>
      <SectionTitle title="تقارير حسابي" />
      <Text>{`المشاهدات: ${num(views)} • المحادثات: ${num(leads)} • الرسائل: ${num(messages)}`}</Text>
      <Button
        title="مشاركة تقرير CSV"
        onPress={() => void share.text(`metric,value\n${rows.join('\n')}`).catch(notifyError)}
      />
    </>
  );
}
