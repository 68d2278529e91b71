import { useWindowDimensions } from 'react-native';

/** How many cards stand side by side. */
export const useColumns = () => (useWindowDimensions().width >= 650 ? 3 : 2);
