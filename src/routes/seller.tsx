export { SellerScreen as default } from '@/listing/seller/SellerScreen';
