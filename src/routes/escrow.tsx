export { EscrowScreen as default } from '@/shop/escrow/EscrowScreen';
