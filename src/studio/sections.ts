import type { SectionTable } from '@/kit/frames/Sections';

import { CartSection } from './cart/CartSection';
import { CatalogSection } from './catalog/CatalogSection';
import { CompanySection } from './company/CompanySection';
import { MembershipSection } from './company/MembershipSection';
import { StoresSection } from './company/StoresSection';
import { GrowthSection } from './growth/GrowthSection';
import { InsightsSection } from './insights/InsightsSection';
import { InventorySection } from './inventory/InventorySection';
import { OrdersSection } from './orders/OrdersSection';
import type { SectionKey } from './studio';

/** The sections of the studio, in the order of their tabs. */
export const SECTIONS = {
  catalog: { label: 'اكتشف المنتجات', Section: CatalogSection },
  cart: { label: 'السلة', Section: CartSection },
  orders: { label: 'الطلبات', Section: OrdersSection },
  inventory: { label: 'مخزوني', Section: InventorySection },
  company: { label: 'شركتي', Section: CompanySection },
  stores: { label: 'المتاجر', Section: StoresSection },
  insights: { label: 'التقارير', Section: InsightsSection },
  growth: { label: 'الحملات والحزم', Section: GrowthSection },
  membership: { label: 'عضوية المشتري', Section: MembershipSection },
} satisfies SectionTable<SectionKey>;
