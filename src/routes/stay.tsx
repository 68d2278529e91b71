export { StayScreen as default } from '@/tools/stay/StayScreen';
