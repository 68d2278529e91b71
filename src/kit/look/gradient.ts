import { Platform, type ViewStyle } from 'react-native';

const property = Platform.OS === 'web' ? 'backgroundImage' : 'experimental_backgroundImage';

/** Returns the style for a view with this CSS gradient as its background. */
export const gradient = (css: string): ViewStyle => ({ [property]: css });
