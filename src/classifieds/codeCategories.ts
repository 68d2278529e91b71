import { builtInCategories } from './categories';

/**
 * The built-in categories, without the server's changes. They have their own file because the app needn't
 * load them at its start.
 */
export const CODE_CATEGORIES = builtInCategories();
