export { RewardsScreen as default } from '@/shop/rewards/RewardsScreen';
