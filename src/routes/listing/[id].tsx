export { ListingScreen as default } from '@/listing/ListingScreen';
