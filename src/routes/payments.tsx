export { PaymentsScreen as default } from '@/shop/hub/PaymentsScreen';
