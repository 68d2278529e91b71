/*
 * Keeps at most one badge per company, in a record keyed by company id. The database passed in is
 * updated and also returned.
 */
import { deny } from '@/lib/deny';

import { commerceOf, writeCommerce, type StudioDatabase } from './database';
import { readText } from './input';

/** Gives a company the badge of an official store, or takes it away. */
export function setOfficial(
  database: StudioDatabase,
  companyId: string,
  isOfficial: boolean,
  label: string,
  staffId: number,
  time: string,
): StudioDatabase {
  const { name, verification } =
    database.companies.find(({ id }) => id === companyId) ?? deny('المتجر غير موجود.');
  const { [companyId]: _, ...others } = commerceOf(database).official;
  // Removal comes before the verification check, so a company that is no longer verified can still
  // lose its badge.
  if (!isOfficial) {
    writeCommerce(database, { official: others });
    return database;
  }
  if (verification?.status !== 'verified') {
    deny('وثّق الشركة أولًا قبل منح شارة المتجر الرسمي.');
  }
  // Granting again replaces the earlier badge, including its time and staff member.
  const badge = {
    company: companyId,
    label: readText(label || name, 2, 80, 'اسم العلامة'),
    at: time,
    by: staffId,
  };
  writeCommerce(database, { official: { ...others, [companyId]: badge } });
  return database;
}
