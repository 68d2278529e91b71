/** Whether a subcategory of property is for rent. All others are for sale. */
export const isForRent = (sub: string): boolean => /rent|student|coworking|parking/.test(sub);
