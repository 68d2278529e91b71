/*
 * Connects each section key of the seller tools with its Arabic label and the component that shows
 * it. `satisfies` checks the entries without widening the object to a general record, so the
 * literal keys survive for `TabKey`.
 */
import type { ComponentType } from 'react';

import { ChartsTab } from './ChartsTab';
import { LooksTab } from './LooksTab';
import { OffersTab } from './OffersTab';
import { QuestionsTab } from './QuestionsTab';
import { RulesTab } from './RulesTab';
import { SamplesTab } from './SamplesTab';
import { TradeInTab } from './TradeInTab';

/** The faces of the seller tools, in their order. */
export const TABS = {
  rules: { label: 'الشحن والتسليم', Tab: RulesTab },
  offers: { label: 'إعدادات العروض', Tab: OffersTab },
  looks: { label: 'مجموعات الغرف', Tab: LooksTab },
  charts: { label: 'دليل المقاسات', Tab: ChartsTab },
  tradein: { label: 'الاستبدال', Tab: TradeInTab },
  questions: { label: 'الأسئلة', Tab: QuestionsTab },
  samples: { label: 'العينات', Tab: SamplesTab },
} satisfies Record<string, { label: string; Tab: ComponentType }>;

/**
 * Derived from the table, so that adding or removing an entry there changes this union too.
 */
export type TabKey = keyof typeof TABS;
