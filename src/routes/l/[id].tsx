export { WebListingLink as default } from '@/listing/WebListingLink';
