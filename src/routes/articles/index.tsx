export { ArticlesScreen as default } from '@/support/content/ArticlesScreen';
