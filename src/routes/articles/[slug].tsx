export { ArticleScreen as default } from '@/support/content/ArticleScreen';
