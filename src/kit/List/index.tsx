import { FlashList, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import type { ViewStyle } from 'react-native';

import { compactStyle } from '../scale';
import type { ListProps } from './types';

/** A list of any length: only what is near the screen exists. */
export function List<Item>({ ref, style, contentContainerStyle, ...rest }: ListProps<Item>) {
  return (
    <FlashList
      {...rest}
      ref={ref as Ref<FlashListRef<Item>>}
      style={compactStyle(style) as ViewStyle}
      contentContainerStyle={compactStyle(contentContainerStyle)}
    />
  );
}
