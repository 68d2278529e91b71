import { entryOf } from '@/lib/collections';

const WITH_ARTICLE = { 'United Arab Emirates': 'the UAE', Comoros: 'the Comoros' };

/** Returns a country's English name as it is written within a sentence: "in the UAE", "in Egypt". */
export const withArticle = (country: string): string => entryOf(WITH_ARTICLE, country) ?? country;
