export { WalletScreen as default } from '@/shop/hub/WalletScreen';
