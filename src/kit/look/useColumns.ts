import { useWindowDimensions } from 'react-native';

/** How many cards stand side by side. Behind photos that turn, a phone lies: it is wide, but low. */
export function useColumns() {
  const { width, height } = useWindowDimensions();
  return width >= 650 && height >= 500 ? 3 : 2;
}
