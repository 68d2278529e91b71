import { Dimensions, useWindowDimensions } from 'react-native';

/** The number of cards side by side in a list. */
export const useColumns = () => columnsIn(useWindowDimensions().width);

/**
 * Three on a tablet, two on a phone: in landscape it is wide enough for three, but too low. The height is
 * that of the screen, since a browser's window gets lower when the keyboard opens.
 */
function columnsIn(windowWidth: number): number {
  const { width, height } = Dimensions.get('screen');
  return windowWidth >= 650 && Math.min(width, height) >= 500 ? 3 : 2;
}
