export { PublishScreen as default } from '@/publish/PublishScreen';
