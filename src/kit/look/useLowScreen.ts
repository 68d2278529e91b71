import { useWindowDimensions } from 'react-native';

/** There every line counts: what somebody came for begins below. */
export const useLowScreen = () => useWindowDimensions().height < 700;
