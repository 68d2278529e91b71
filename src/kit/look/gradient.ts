import { Platform, type ViewStyle } from 'react-native';

const property = Platform.OS === 'web' ? 'backgroundImage' : 'experimental_backgroundImage';

/** A gradient as the background of a view, written as in CSS. */
export const gradient = (colors: string): ViewStyle => ({ [property]: colors });
