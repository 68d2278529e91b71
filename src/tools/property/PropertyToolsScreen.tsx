/*
 * Gathers the property tools on one screen by handing `SECTIONS` to `ToolSections`, with a label
 * and a component for each tool.
 */
import { useRouteParams } from '@/kit/frames/useRouteParams';

import { AffordabilityCalculator } from '../loans/AffordabilityCalculator';
import { MortgageCalculator } from '../loans/MortgageCalculator';
import { ToolSections } from '../ToolSections';
import { DealPrices } from './DealPrices';
import { Developers } from './Developers';
import { Estimate } from './Estimate';
import { PriceIndex } from './PriceIndex';

/** Loan calculators, property prices, and the directory of developers. */
export const PropertyToolsScreen = () => (
  <ToolSections title="أدوات العقارات" sections={SECTIONS} />
);

function Calculators() {
  // A link can fill in the price of the mortgage calculator: "2500000" becomes 2500000, and a
  // missing or non-numeric price becomes 0.
  const { price } = useRouteParams('price');
  return (
    <>
      <MortgageCalculator price={Number(price) || 0} />
      <AffordabilityCalculator />
    </>
  );
}

/**
 * The values double as the `section` parameter of links, such as `section: 'trends'`, so renaming
 * one breaks the links that use it.
 */
const SECTIONS = [
  { value: 'calc', label: 'حاسبة التمويل', Body: Calculators },
  { value: 'estimate', label: 'تقدير القيمة', Body: Estimate },
  { value: 'trends', label: 'مؤشر الأسعار', Body: PriceIndex },
  { value: 'references', label: 'أسعار الصفقات', Body: DealPrices },
  { value: 'developers', label: 'المطورون والمشروعات', Body: Developers },
] as const;
