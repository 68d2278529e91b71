/** What a point is worth, in minor units of the Egyptian pound. */
export const POINT_VALUE = 10;

/** Minor units of completed orders that earn one point. */
export const EARN_PER_MINOR = 1000;

/** Fewest and most points that one order takes. */
export const REDEEM_MIN = 50;
export const REDEEM_MAX = 2000;

/** How much of an order's goods, after discounts, points may pay. */
export const REDEEM_MAX_PERCENT = 30;
