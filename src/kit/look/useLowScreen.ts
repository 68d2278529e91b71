import { useWindowDimensions } from 'react-native';

/** True on low screens, where pages leave out extras so that their main content is in sight. */
export const useLowScreen = () => useWindowDimensions().height < 700;
