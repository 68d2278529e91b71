/** The value of a point, in minor units of the Egyptian pound. */
export const POINT_VALUE = 10;

/** Minor units of completed orders that earn one point. */
export const EARN_PER_MINOR = 1000;

/** The fewest and the most points that one order can use. */
export const REDEEM_MIN = 50;
export const REDEEM_MAX = 2000;

/** The percentage of the goods' price, after discounts, that points may pay. */
export const REDEEM_MAX_PERCENT = 30;
