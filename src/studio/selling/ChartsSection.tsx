/*
 * Lists the size charts, lets staff with a stock role delete them, and opens a form for a new one.
 * The form takes table rows as lines of text, and `cellsIn` cuts them into cells just before
 * `save` sends the chart.
 */
import { mayActFor, STOCK_ROLES } from '@/core/companies';
import { Button } from '@/kit/controls/Button';
import type { PageForm } from '@/kit/forms/FormOver';
import { ScreenBody } from '@/kit/frames/Screen';
import { translate } from '@/locale/translate';
import { SizeTable } from '@/shop/product/SizeTable';

import { useSelling } from './selling';
import { SettingBox } from './SettingBox';

/** The store's size charts. */
export function ChartsSection() {
  const { myId, state, company, busy, change, send, open } = useSelling();
  // Adds the current company to the form's fields. Without a company the id is undefined.
  const save = (chart: object) => send('shop.chart.save', { company: company?.id, ...chart });
  return (
    <ScreenBody>
      {(state.commerce?.charts ?? []).map((chart) => (
        <SettingBox
          userContent
          key={chart.id}
          title={`${chart.name} · ${chart.category}`}
          lines={chart.fit ? [chart.fit] : []}
          busy={busy}
          buttons={[
            mayActFor(state.companies, chart, myId, STOCK_ROLES) && {
              title: 'حذف',
              danger: true,
              // The chart's id is sent as the field and is also passed as the third argument, as
              // the other deletions and switches in the selling sections do.
              onPress: () => change('shop.chart.delete', { id: chart.id }, chart.id),
            },
          ]}
        >
          <SizeTable {...chart} />
        </SettingBox>
      ))}
      <Button title="دليل مقاسات جديد" onPress={() => open(sizeChartForm(save))} />
    </ScreenBody>
  );
}

/**
 * A function, because the saving callback depends on the company at the time the button is
 * pressed. It reads `FIELDS` when called, so that constant may stand further down.
 */
const sizeChartForm = (save: (chart: object) => Promise<void>): PageForm<typeof FIELDS> => ({
  title: 'دليل مقاسات',
  fields: FIELDS,
  initial: {
    category: 'fashion',
    columns: ['المقاس', 'الطول سم'].map(translate),
    rows: ['40, 25', '41, 26'],
  },
  // `columns` is already a list here, but a row is still one string. The starting rows '40, 25'
  // and '41, 26' are sent as [['40', '25'], ['41', '26']].
  save: ({ name, category, columns, rows, fit }) =>
    save({ name, category, columns, rows: rows.map(cellsIn), fit }),
});

/**
 * Splits at Latin and Arabic commas and trims the spaces. Empty cells are kept, so '40,,25' gives
 * three cells and the values after the gap stay under their own columns.
 */
const cellsIn = (row: string) => row.split(/[,،]/).map((cell) => cell.trim());

/**
 * `as const` keeps the literal keys and kinds, from which `PageForm<typeof FIELDS>` types the
 * values given to `save`.
 */
const FIELDS = [
  {
    key: 'name',
    label: 'الاسم (مقاسات الأحذية الرجالي)',
    required: true,
    maxLength: 80,
  },
  { key: 'category', label: 'القسم', required: true, maxLength: 60 },
  {
    key: 'columns',
    label: 'الأعمدة مفصولة بفاصلة (المقاس, طول القدم سم)',
    kind: 'list',
    required: true,
  },
  {
    key: 'rows',
    label: 'صف لكل سطر بالقيم مفصولة بفاصلة',
    kind: 'rows',
    required: true,
  },
  { key: 'fit', label: 'ملاحظة الملاءمة (يميل للصغر…)', kind: 'lines', maxLength: 300 },
] as const;
