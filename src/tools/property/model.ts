/** Whether property of a kind is let: all else is for sale. */
export const isRented = (sub: string): boolean => /rent|student|coworking|parking/.test(sub);
