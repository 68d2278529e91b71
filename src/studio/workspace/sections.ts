import type { SectionTable } from '@/kit/frames/Sections';

import { AuctionsSection } from './auctions/AuctionsSection';
import { ContractsSection } from './contracts/ContractsSection';
import { DailySection } from './daily/DailySection';
import { ListsSection } from './lists/ListsSection';
import { RequestsSection } from './requests/RequestsSection';
import { ToolsSection } from './tools/ToolsSection';

/** The sections of the workspace, in the order of their tabs. */
export const SECTIONS = {
  requests: { label: 'طلبات وعروض', Section: RequestsSection },
  contracts: { label: 'مراحل التسليم', Section: ContractsSection },
  auctions: { label: 'مزادات المعاينة', Section: AuctionsSection },
  lists: { label: 'قوائم وتنبيهات', Section: ListsSection },
  daily: { label: 'مهامي وردودي', Section: DailySection },
  tools: { label: 'الحاسبات والتوافق', Section: ToolsSection },
} satisfies SectionTable;
