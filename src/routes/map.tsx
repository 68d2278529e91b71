export { MapScreen as default } from '@/browse/map/MapScreen';
