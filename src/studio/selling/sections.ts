/*
 * Ties each section's key to the label of its tab and to the component that draws it.
 * `SellerTools` makes the tabs from this table and draws the `Section` of the chosen key, so a new
 * section needs just an entry here.
 */
import type { SectionTable } from '@/kit/frames/Sections';

import { ChartsSection } from './ChartsSection';
import { LooksSection } from './LooksSection';
import { OffersSection } from './OffersSection';
import { QuestionsSection } from './QuestionsSection';
import { RulesSection } from './RulesSection';
import { SamplesSection } from './SamplesSection';
import { TradeInSection } from './TradeInSection';

/** The sections of the seller tools, in the order of their tabs. */
export const SECTIONS = {
  rules: { label: 'الشحن والتسليم', Section: RulesSection },
  offers: { label: 'إعدادات العروض', Section: OffersSection },
  looks: { label: 'مجموعات الغرف', Section: LooksSection },
  charts: { label: 'دليل المقاسات', Section: ChartsSection },
  tradein: { label: 'الاستبدال', Section: TradeInSection },
  questions: { label: 'الأسئلة', Section: QuestionsSection },
  samples: { label: 'العينات', Section: SamplesSection },
} satisfies SectionTable;

/**
 * Follows the table, so `waitingCounts` cannot name a section that is not in it.
 */
export type SectionKey = keyof typeof SECTIONS;
