/*
 * Draws SVG with the browser's own elements: `Svg` converts its style, and the shapes are plain
 * tag names, so React passes their props on as they are.
 */
import { createElement, type SVGAttributes } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

// `metro.config.js` replaces `react-native-svg` with this file, since browsers draw SVG themselves.

interface SvgProps extends Omit<SVGAttributes<SVGSVGElement>, 'style'> {
  style?: StyleProp<ViewStyle>;
}

/**
 * React DOM needs one plain style object: `[{ width: 10 }, { width: 20 }]` becomes `{ width: 20
 * }`.
 */
export const Svg = ({ style, ...shape }: SvgProps) =>
  createElement('svg', { ...shape, style: StyleSheet.flatten(style) as object });
export default Svg;

export const Circle = 'circle';
export const Ellipse = 'ellipse';
export const Line = 'line';
export const Mask = 'mask';
export const Path = 'path';
export const Polygon = 'polygon';
export const Polyline = 'polyline';
export const Rect = 'rect';
