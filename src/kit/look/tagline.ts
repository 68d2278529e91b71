/** Shown below the brand's name. The welcome screen breaks it after the comma. */
export const TAGLINE = 'كل سوقك، في مكان واحد';
