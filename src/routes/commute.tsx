export { CommuteScreen as default } from '@/tools/commute/CommuteScreen';
