export { SuggestionsScreen as default } from '@/support/suggestions/SuggestionsScreen';
