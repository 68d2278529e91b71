export { DealsScreen as default } from '@/shop/deals/DealsScreen';
