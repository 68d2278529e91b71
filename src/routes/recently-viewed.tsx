export { RecentScreen as default } from '@/browse/recent/RecentScreen';
