export { ServicesScreen as default } from '@/browse/services/ServicesScreen';
