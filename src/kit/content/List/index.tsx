import { FlashList, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import type { ViewStyle } from 'react-native';

import { compactStyle } from '../../look/scale';
import type { ListProps } from './types';

/**
 * A list of any length: only what is near the screen exists. While it grows it holds on to the row
 * that is seen first, by its key. Where another item comes first it is another list, in which nobody
 * should be taken to that row: all its keys are new.
 */
export function List<Item>({
  ref,
  style,
  contentContainerStyle,
  keyExtractor,
  rowHeight: _seenByItself,
  ...rest
}: ListProps<Item>) {
  const { data } = rest;
  const beginning = keyExtractor && data?.length ? keyExtractor(data[0]!, 0) : '';
  return (
    <FlashList
      {...rest}
      keyExtractor={
        keyExtractor && ((item: Item, at: number) => `${beginning} ${keyExtractor(item, at)}`)
      }
      ref={ref as Ref<FlashListRef<Item>>}
      style={compactStyle(style) as ViewStyle}
      contentContainerStyle={compactStyle(contentContainerStyle)}
    />
  );
}
