/*
 * Answers null at once, whatever the timeout, just as if no SMS had come.
 */
import type { ReadSms } from './types';

export const readSms: ReadSms = async () => null;
