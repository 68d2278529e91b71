export { PayScreen as default } from '@/shop/pay/PayScreen';
