/*
 * Saves and deletes the size charts of shops. Both paths first check that the user may act for the
 * chart's shop, then write through writeCommerce. Offers refer to a chart by its id in their
 * extras, so saving keeps the id of an existing chart, and deleting also clears those references.
 */
import { mayActFor, STOCK_ROLES } from '@/core/companies';
import type { SizeChart } from '@/core/wire/studio/commerce';
import { deny } from '@/lib/deny';

import {
  commerceOf,
  withSaved,
  writeCommerce,
  type RuleContext,
  type StudioDatabase,
} from './database';
import { isEmpty, listIn, readText, type Body } from './input';
import { companyIn } from './stores';

const MAX_CHARTS = 50;

export function saveChart(database: StudioDatabase, body: Body, context: RuleContext): void {
  const { actor } = context;
  const { charts } = commerceOf(database);
  const company = companyIn(database, body, actor.id, STOCK_ROLES);
  // A chart of a shop the user may not act for counts as not found, so the answer is the same as
  // for an unknown id.
  const oldChart = charts.find(
    (chart) => chart.id === body.id && mayActFor(database.companies, chart, actor.id, STOCK_ROLES),
  );
  if (!isEmpty(body.id) && !oldChart) deny('الدليل غير موجود.');

  const columns = readColumns(body.columns);
  // Columns are read first because their number is the width that every row must have.
  const rows = readRows(body.rows, columns.length);
  // An existing chart keeps its seller and company.
  const owner = oldChart ?? { seller: company?.owner ?? actor.id, company: company?.id };
  const newChart: Omit<SizeChart, 'id'> = {
    seller: owner.seller,
    company: owner.company,
    category: readText(body.category, 2, 60, 'القسم'),
    name: readText(body.name, 2, 80, 'اسم الدليل'),
    columns,
    rows,
    fit: readText(body.fit, 0, 300, 'ملاحظة الملاءمة'),
  };
  const sellerCharts = charts.filter(({ seller }) => seller === owner.seller);
  // Counts the seller's charts across all their companies. With 50 charts a new one is refused,
  // but an old one can still be changed.
  if (!oldChart && sellerCharts.length >= MAX_CHARTS) deny('الحد الأقصى 50 دليل مقاسات.');
  writeCommerce(database, {
    charts: withSaved(charts, { ...newChart, id: oldChart?.id ?? context.id() }),
  });
}

/** Deletes a size chart, and removes it from the offers that use it. */
export function deleteChart(database: StudioDatabase, body: Body, { actor }: RuleContext): void {
  const { charts, meta } = commerceOf(database);
  const chart = charts.find(({ id }) => id === body.id) ?? deny('الدليل غير موجود.');
  if (!mayActFor(database.companies, chart, actor.id, STOCK_ROLES))
    deny('لا تملك صلاحية هذا الدليل.');
  // Only the reference to this chart is taken out. The offer's other extras stay.
  const metaEntries = Object.entries(meta).map(([offer, extras]) => {
    const { sizeChart, ...others } = extras;
    return [offer, sizeChart === chart.id ? others : extras];
  });
  writeCommerce(database, {
    charts: charts.filter((item) => item !== chart),
    meta: Object.fromEntries(metaEntries),
  });
}

function readColumns(value: unknown): string[] {
  // Names after the eighth are dropped, so the width is at most 8 and a row with 9 cells is
  // refused.
  const columns = listIn(value)
    .slice(0, 8)
    .map((name) => readText(name, 1, 30, 'اسم العمود'));
  return columns.length >= 2 ? columns : deny('أضف عمودين على الأقل (مثل المقاس والطول).');
}

function readRows(value: unknown, width: number): string[][] {
  const rows = listIn(value)
    .slice(0, 40)
    .map((row) => {
      const cells = listIn(row);
      if (cells.length !== width) deny('كل صف يحتوي قيمة لكل عمود.');
      return cells.map((cell) => readText(cell, 1, 30, 'قيمة الجدول'));
    });
  return rows.length ? rows : deny('أضف صفًا واحدًا على الأقل.');
}
