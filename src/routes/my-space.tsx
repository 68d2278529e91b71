export { MySpaceScreen as default } from '@/shop/home/MySpaceScreen';
