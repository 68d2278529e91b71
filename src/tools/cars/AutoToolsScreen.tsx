/*
 * Lists the car tools as tabs of one screen. `ToolSections` matches each `value` with the
 * address's `section` and falls back to the first entry, the new car prices.
 */
import { useRouteParams } from '@/kit/frames/useRouteParams';

import { CarLoanCalculator } from '../loans/CarLoanCalculator';
import { ToolSections } from '../ToolSections';
import { Garage } from './Garage';
import { NewCarPrices } from './NewCarPrices';
import { PartNumberSearch } from './PartNumberSearch';
import { UsedCarPrices } from './UsedCarPrices';

/** Car prices, a loan calculator, and a search for parts. */
export const AutoToolsScreen = () => <ToolSections title="أدوات السيارات" sections={SECTIONS} />;

/**
 * Tabs are rendered without props, so the price comes from the address. A missing or unreadable
 * one becomes 0.
 */
function Loan() {
  const { price } = useRouteParams('price');
  return <CarLoanCalculator price={Number(price) || 0} />;
}

const SECTIONS = [
  { value: 'prices', label: 'أسعار الجديد', Body: NewCarPrices },
  { value: 'guide', label: 'دليل المستعمل', Body: UsedCarPrices },
  { value: 'loan', label: 'حاسبة القرض', Body: Loan },
  { value: 'garage', label: 'جراجي وقطع الغيار', Body: Garage },
  { value: 'part', label: 'رقم القطعة', Body: PartNumberSearch },
] as const;
