export { TradeInScreen as default } from '@/shop/tradeIn/TradeInScreen';
