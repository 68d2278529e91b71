export { CategoriesScreen as default } from '@/browse/categories/CategoriesScreen';
