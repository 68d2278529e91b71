export { ReviewScreen as default } from '@/shop/review/ReviewScreen';
