export { ListingScreen as default } from '@/listing/page/ListingScreen';
