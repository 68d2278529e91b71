/*
 * Gathers the listing strings of the separate modules into one array, so a consumer needs a single
 * import for the general stock.
 */
import { CARS } from './cars';
import { DAILY } from './daily';
import { ELECTRONICS } from './electronics';
import { HOME } from './home';
import { LEISURE } from './leisure';
import { MOBILES } from './mobiles';
import { PERSONAL } from './personal';
import { PROPERTY } from './property';
import { TRADE } from './trade';
import { WORK } from './work';

/**
 * Each element is a whole group of listings, so the array's length counts groups, not listings.
 */
export const LISTINGS = [
  CARS,
  PROPERTY,
  MOBILES,
  ELECTRONICS,
  HOME,
  PERSONAL,
  WORK,
  LEISURE,
  TRADE,
  DAILY,
];
