import { Dimensions, useWindowDimensions } from 'react-native';

/** The number of cards side by side in a list. */
export const useColumns = () => columnsIn(useWindowDimensions().width);

/**
 * Three on a tablet, two on a phone: in landscape it is wide enough for three, but too short. Uses the
 * screen's height, since a browser's window gets shorter when the keyboard opens.
 */
function columnsIn(windowWidth: number): number {
  const { width, height } = Dimensions.get('screen');
  return windowWidth >= 650 && Math.min(width, height) >= 500 ? 3 : 2;
}
