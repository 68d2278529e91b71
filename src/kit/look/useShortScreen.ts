import { useWindowDimensions } from 'react-native';

/** Whether the window is short. Pages then leave out extras, so that their main content is visible. */
export const useShortScreen = () => useWindowDimensions().height < 700;
