export { EditListingScreen as default } from '@/publish/EditListingScreen';
