export { InterestsScreen as default } from '@/browse/interests/InterestsScreen';
