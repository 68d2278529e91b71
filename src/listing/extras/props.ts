import type { ListingOptionsView } from '@/core/wire/saleOptions';
import type { optionRules } from '@/publish/optionRules';

/** What each section gets: how the listing is sold now, and the way to change it. */
export interface ToolProps {
  view: ListingOptionsView;
  rules: ReturnType<typeof optionRules>;
  sign: string;
  busy: boolean;
  /** Sends what `body` gives, or tells why it can't; `done` is said once the server agreed. */
  save: (body: () => object, done: string) => void;
}
