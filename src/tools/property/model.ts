/** Whether a subcategory of property is for rent. All others are for sale. */
export const isRented = (sub: string): boolean => /rent|student|coworking|parking/.test(sub);
