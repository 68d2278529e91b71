export { SubscriptionsScreen as default } from '@/shop/SubscriptionsScreen';
