export { StoresScreen as default } from '@/listing/stores/StoresScreen';
