export { ExpertScreen as default } from '@/expert/ExpertScreen';
