export { PromoteScreen as default } from '@/shop/promote/PromoteScreen';
