import { builtInCategories } from './categories';

/**
 * The built-in categories, without the server's changes. They are in a separate file so that the app
 * doesn't load them when it starts.
 */
export const CODE_CATEGORIES = builtInCategories();
