export { StorefrontScreen as default } from '@/listing/seller/SellerScreen';
