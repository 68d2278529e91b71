export { BrowseLocationScreen as default } from '@/browse/place/BrowseLocationScreen';
