/*
 * Combines three views of past activity on one page: sales reports, repeat orders and the activity
 * log. The log supplies the rows of the list, and the other two form its header, which ends with
 * the log's title so that the rows follow directly below it. Everything is read from the studio
 * state. The export turns the same reports into a CSV file and hands it to the share function.
 */
import { shareFile } from '@/core/privateFiles';
import type { StoreReport } from '@/core/wire/studio/orders';
import { CardList } from '@/kit/content/CardList';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { dayText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { csvText } from '../inventory/stockCsv';
import { useStudio } from '../studio';
import { actionName } from './actionNames';
import { Recurring } from './Recurring';
import { Report } from './Report';

/** Sales reports, repeat orders and the member's activity log. */
export function InsightsSection() {
  // An entry's missing target is filtered out before joining, so no separator is left dangling at
  // the end of the line.
  const { audit } = useStudio().state;
  return (
    <CardList items={audit} keyOf={({ id }) => id} header={<Overview />} empty={NO_ACTIVITY}>
      {({ at, action, target }) => (
        <Text userContent size={13}>
          {[dayText(at), actionName(action), target].filter(Boolean).join(' · ')}
        </Text>
      )}
    </CardList>
  );
}

/**
 * The company alone wouldn't do as a key for the reports, since a company that trades in two
 * currencies has two of them.
 */
function Overview() {
  const { reports, recurring } = useStudio().state;
  return (
    <>
      <SectionTitle title="تقارير معاملات المعاينة" />
      <Text size={13} color={colors.ink2}>
        كل عملة لها تقرير مستقل. الأرباح تقديرية ولا تشمل مصاريف لم تسجلها.
      </Text>
      {reports.length ? null : <Text>لا توجد معاملات ضمن فترة التقرير المسموحة.</Text>}
      {reports.map((report) => (
        <Report key={`${report.company} ${report.currency}`} report={report} />
      ))}
      <Text size={13} color={colors.ink2}>
        فترة التقارير حسب باقة الشركة. سجل الطلبات الأصلي يبقى متاحًا لإدارة الطلبات.
      </Text>
      <Button
        outline
        title="تصدير تقرير الطلبات CSV"
        disabled={!reports.length}
        onPress={() =>
          void shareFile('tavrio-orders.csv', ordersCsv(reports), 'text/csv').catch(notifyError)
        }
      />
      <SectionTitle title="إعادة الطلب" />
      {recurring.length ? null : <Text>اختر تذكير إعادة الطلب من صفحة المنتج.</Text>}
      {recurring.map((order) => (
        <Recurring key={order.id} order={order} />
      ))}
      <SectionTitle title="سجل النشاط" />
    </>
  );
}

/**
 * Stands in for the log rows alone; the reports and repeat orders in the header have their own
 * texts for when they are empty.
 */
const NO_ACTIVITY = <Text color={colors.ink2}>لا يوجد نشاط بعد.</Text>;

/** Begins with a byte order mark, without which spreadsheets garble the Arabic. */
const ordersCsv = (reports: readonly StoreReport[]) =>
  `\uFEFF${csvText(
    'store,order,currency,status,total,refunded',
    reports.flatMap(({ name, orders }) =>
      orders.map(({ id, currency, status, total, refunded }) => [
        name,
        id,
        currency,
        status,
        total / 100,
        refunded / 100,
      ]),
    ),
  )}`;
