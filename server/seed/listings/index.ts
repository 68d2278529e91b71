import { CARS } from './cars';

export const LISTINGS = [CARS];
