export { MyListingsScreen as default } from '@/publish/own/MyListingsScreen';
