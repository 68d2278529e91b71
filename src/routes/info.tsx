export { InfoScreen as default } from '@/support/content/InfoScreen';
