import { useWindowDimensions } from 'react-native';

/** True on low screens. Pages leave out extras there, so that their main content is visible. */
export const useLowScreen = () => useWindowDimensions().height < 700;
