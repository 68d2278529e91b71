/*
 * Connects each section key of the studio with its label and component. `SectionKey` in
 * `studio.ts` lists the same keys by hand, and `Studio.show` accepts that type, so a section that
 * is added or renamed here must be changed there as well.
 */
import type { ComponentType } from 'react';

import { CartTab } from './cart/CartTab';
import { CatalogTab } from './catalog/CatalogTab';
import { CompanyTab } from './company/CompanyTab';
import { MembershipTab } from './company/MembershipTab';
import { StoresTab } from './company/StoresTab';
import { GrowthTab } from './growth/GrowthTab';
import { InsightsTab } from './insights/InsightsTab';
import { InventoryTab } from './inventory/InventoryTab';
import { OrdersTab } from './orders/OrdersTab';

/** The faces of the studio, in their order. */
export const TABS = {
  catalog: { label: 'اكتشف المنتجات', Tab: CatalogTab },
  cart: { label: 'السلة', Tab: CartTab },
  orders: { label: 'الطلبات', Tab: OrdersTab },
  inventory: { label: 'مخزوني', Tab: InventoryTab },
  company: { label: 'شركتي', Tab: CompanyTab },
  stores: { label: 'المتاجر', Tab: StoresTab },
  insights: { label: 'التقارير', Tab: InsightsTab },
  growth: { label: 'الحملات والحزم', Tab: GrowthTab },
  membership: { label: 'عضوية المشتري', Tab: MembershipTab },
} satisfies Record<string, { label: string; Tab: ComponentType }>;

/**
 * Follows the table by itself, because `satisfies` keeps the keys literal.
 */
export type TabKey = keyof typeof TABS;
