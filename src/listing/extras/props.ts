import type { ListingOptionsView } from '@/core/wire/saleOptions';
import type { optionRules } from '@/publish/optionRules';

/** Props of each tool: how the listing is sold now, and the function to change it. */
export interface ToolProps {
  sale: ListingOptionsView;
  rules: ReturnType<typeof optionRules>;
  currencySign: string;
  busy: boolean;
  /** Sends the result of `body`, or shows the error that it throws. `successText` is shown afterwards. */
  save: (body: () => object, successText: string) => void;
}
