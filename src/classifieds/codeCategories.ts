import { builtInCategories } from './categories';

/**
 * A second copy of the built-in categories, for the server and tests. The app changes its own copy,
 * `CATEGORIES`, when the server sends changes.
 */
export const CODE_CATEGORIES = builtInCategories();
