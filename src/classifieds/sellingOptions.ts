import type { ListingAttrs, ListingDetail, ListingRecord } from '@/core/wire/listing';

export const DELIVERY_KEYS = ['pickup', 'seller', 'shipping'] as const;
export type DeliveryMethod = (typeof DELIVERY_KEYS)[number];

export const OPTION_KEYS = ['_swap', '_free', '_delivery', '_auction', '_pricedrop'] as const;

export const DELIVERY_OPTIONS: { key: DeliveryMethod; label: string; hint: string }[] = [
  { key: 'pickup', label: 'استلام من البائع', hint: 'يعاين المشتري ويستلم بنفسه' },
  { key: 'seller', label: 'البائع يوصّل', hint: 'توصيل داخل المدينة بالاتفاق' },
  { key: 'shipping', label: 'شحن لمحافظات أخرى', hint: 'شحن بالاتفاق مع البائع' },
];

export const DELIVERY_LABEL: Record<DeliveryMethod, string> = {
  pickup: 'استلام من البائع',
  seller: 'البائع يوصّل',
  shipping: 'شحن',
};

export const PROXY_BID_RULE =
  'السقف التلقائي اختياري ولا يراه أحد غيرك. إذا زايد غيرك، يرفع تافريو مزايدتك خطوة واحدة فوقه حتى سقفك، وعند تساوي سقفين يتقدم من ضبطه أولًا. يمكنك رفع السقف بمزايدة جديدة.';

export const STOCK_CATEGORY = 'electronics';

type Attrs = ListingAttrs | null | undefined;

export const isOn = (value: unknown) => String(value ?? '') === '1';

export const isFree = (attrs: Attrs) => isOn(attrs?._free);

/** The label of a listing that was sold or given away. */
export const goneLabel = (attrs: Attrs) => (isFree(attrs) ? 'تم الإهداء' : 'تم البيع');

export const acceptsSwap = (attrs: Attrs) => isOn(attrs?._swap);
export const isAuction = (attrs: Attrs) => isOn(attrs?._auction);
export const hasPriceDrop = (attrs: Attrs) => isOn(attrs?._pricedrop);

/** Categories whose listings can't be bought through the app. */
export const NOT_SOLD_IN_APP: readonly string[] = ['jobs', 'services', 'real-estate'];

/** Categories that are sold but not delivered to a door, such as files, courses and tickets. */
export const NO_DELIVERY: readonly string[] = ['digital-products', 'education', 'travel-events'];

type SaleDetails = Pick<ListingRecord, 'status' | 'cat_slug' | 'price' | 'attrs'> &
  Pick<ListingDetail, 'agreed_price'>;

/** True if the user can buy the item now. If it is reserved, only the user who agreed on a price can. */
export const canBuyNow = ({ status, cat_slug = '', price, attrs, agreed_price }: SaleDetails) =>
  status === 'active' &&
  !NOT_SOLD_IN_APP.includes(cat_slug) &&
  Boolean(price) &&
  !isFree(attrs) &&
  !isAuction(attrs) &&
  (attrs?._reserved !== true || agreed_price !== undefined);

export const isDeliveryMethod = (text: string): text is DeliveryMethod =>
  DELIVERY_OPTIONS.some((option) => option.key === text);

export const deliveryOf = (attrs: Attrs): DeliveryMethod[] =>
  String(attrs?._delivery ?? '')
    .split(',')
    .filter(isDeliveryMethod);

/** True for goods whose sellers confirm from time to time that they still have them. */
export const isStockListing = ({ cat_slug, attrs }: ListingRecord) =>
  cat_slug === STOCK_CATEGORY && !attrs?._auction;

export interface ListingBadge {
  key: string;
  label: string;
  tone: 'red' | 'green' | 'violet' | 'blue' | 'amber';
}

export function listingBadges(attrs: Attrs): ListingBadge[] {
  const badges: ListingBadge[] = [];
  if (isFree(attrs)) badges.push({ key: 'free', label: 'مجاني', tone: 'green' });
  if (isAuction(attrs)) badges.push({ key: 'auction', label: 'مزاد', tone: 'violet' });
  if (acceptsSwap(attrs)) badges.push({ key: 'swap', label: 'يقبل البدل', tone: 'blue' });
  const delivery = deliveryOf(attrs);
  if (delivery.includes('shipping')) {
    badges.push({ key: 'shipping', label: 'يوجد شحن', tone: 'amber' });
  } else if (delivery.includes('seller')) {
    badges.push({ key: 'delivery', label: 'البائع يوصّل', tone: 'amber' });
  }
  return badges;
}
