export { BuyAgainScreen as default } from '@/shop/BuyAgainScreen';
