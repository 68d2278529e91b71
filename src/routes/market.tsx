export { MarketScreen as default } from '@/studio/sandbox/MarketScreen';
