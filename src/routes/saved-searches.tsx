export { SavedSearchesScreen as default } from '@/browse/saved/SavedSearchesScreen';
