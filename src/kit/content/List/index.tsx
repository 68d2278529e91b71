import { FlashList, useFlashListContext, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

import { compactStyle } from '../../look/scale';
import { ui } from '../../look/ui';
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
      keyboardShouldPersistTaps="handled"
      {...rest}
      keyExtractor={
        keyExtractor && ((item: Item, at: number) => `${beginning} ${keyExtractor(item, at)}`)
      }
      CellRendererComponent={Cell}
      ref={ref as Ref<FlashListRef<Item>>}
      style={compactStyle(style) as ViewStyle}
      contentContainerStyle={compactStyle([ui.column, contentContainerStyle])}
    />
  );
}

/**
 * The frame of a row. A shorter list may be prepared while the longer one still shows: what it has
 * forgotten keeps silent about its size, which would end the app.
 */
function Cell({ index, onLayout, ...rest }: ViewProps & { index: number }) {
  const list = useFlashListContext();
  return (
    <View
      {...rest}
      onLayout={(event) => {
        if (list?.getRef()?.getLayout(index)) onLayout?.(event);
      }}
    />
  );
}
