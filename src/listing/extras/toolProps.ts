import type { ListingOptionsView } from '@/core/wire/saleOptions';
import type { optionRules } from '@/publish/optionRules';

/** Props of each of the owner's tools. */
export interface ToolProps {
  /** How the listing is sold now. */
  sale: ListingOptionsView;
  rules: ReturnType<typeof optionRules>;
  currencySign: string;
  busy: boolean;
  /** Sends the result of `body`, or shows the error that it throws. `successText` is shown afterwards. */
  save: (body: () => object, successText: string) => void;
}
