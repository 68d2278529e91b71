import { builtInCategories } from './categories';

/**
 * The catalogue as this build knows it, whatever the server sends. A file of its own: the app can
 * start without it.
 */
export const CODE_CATEGORIES = builtInCategories();
