import { builtInCategories } from './categories';

/** The catalogue as this build knows it, untouched by what the server sends. */
export const CODE_CATEGORIES = builtInCategories();
