export { BlockedScreen as default } from '@/account/blocked/BlockedScreen';
