import { Dimensions, useWindowDimensions } from 'react-native';

/** The number of cards side by side in a list. */
export const useColumns = () => columnsIn(useWindowDimensions().width);

/**
 * A phone in landscape is wide enough for three columns, but too low. That depends on the height of the
 * screen, not of the window, which gets lower in a browser when the keyboard opens.
 */
function columnsIn(windowWidth: number): number {
  const { width, height } = Dimensions.get('screen');
  return windowWidth >= 650 && Math.min(width, height) >= 500 ? 3 : 2;
}
