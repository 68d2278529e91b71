/** What stands under the brand's name; it breaks after the comma where it is large. */
export const TAGLINE = 'كل سوقك، في مكان واحد';
