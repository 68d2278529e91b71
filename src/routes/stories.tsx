export { StoriesScreen as default } from '@/stories/StoriesScreen';
