import { Dimensions, useWindowDimensions } from 'react-native';

/** The number of cards side by side in a list. */
export const useColumns = () => columnsIn(useWindowDimensions().width);

/**
 * A phone on its side is wide, but too low for three columns. The window's height doesn't tell it from a
 * tablet: in a browser the window gets as low when the keyboard opens.
 */
function columnsIn(windowWidth: number): number {
  const { width, height } = Dimensions.get('screen');
  return windowWidth >= 650 && Math.min(width, height) >= 500 ? 3 : 2;
}
