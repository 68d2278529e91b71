export { SellerToolsScreen as default } from '@/studio/selling/SellerToolsScreen';
