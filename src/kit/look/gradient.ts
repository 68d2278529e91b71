import { Platform, type ViewStyle } from 'react-native';

const property = Platform.OS === 'web' ? 'backgroundImage' : 'experimental_backgroundImage';

/** Colours that run into each other behind a view's content, written as in a browser. */
export const gradient = (colors: string): ViewStyle => ({ [property]: colors });
