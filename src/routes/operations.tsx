export { TeamScreen as default } from '@/studio/team/TeamScreen';
