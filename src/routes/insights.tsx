export { InsightsScreen as default } from '@/publish/own/InsightsScreen';
