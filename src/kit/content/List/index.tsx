import { FlashList, useFlashListContext, type FlashListRef } from '@shopify/flash-list';
import { useImperativeHandle, useState } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

import { compactStyle } from '../../look/scale';
import { ui } from '../../look/ui';
import type { ListProps } from './types';

/**
 * A virtualized list. When the number of columns changes, for example because a phone is unfolded, a new list
 * is mounted, starting at the item that was at the top of the screen.
 */
export function List<Item>({ ref, perRow, ...rest }: ListProps<Item>) {
  const columns = perRow ?? rest.numColumns;
  const [lastList] = useState(rememberList<Item>);
  useImperativeHandle(ref, () => lastList.get()!, [lastList, columns]);
  return <Rows key={columns} {...rest} lastList={lastList} />;
}

/** Remembers the list on screen while React prepares the next one. */
function rememberList<Item>() {
  let list: FlashListRef<Item> | null = null;
  return {
    set: (next: FlashListRef<Item> | null) => void (list = next),
    get: () => list,
    /** The first visible item; undefined at the top of the list, the last item below it. */
    firstVisible() {
      if (!list?.getLayout(0)) return undefined;
      if (list.getAbsoluteLastScrollOffset() <= list.getFirstItemOffset()) return undefined;
      return list.props.data?.at(list.getFirstVisibleIndex());
    },
  };
}

interface RowsProps<Item> extends Omit<ListProps<Item>, 'ref' | 'perRow'> {
  lastList: ReturnType<typeof rememberList<Item>>;
}

/**
 * FlashList keeps the first visible row in place, which it finds by its key. That is right while the list
 * grows, but not when other items replace it. So every key also contains the key of the first item.
 */
function Rows<Item>({
  lastList,
  style,
  contentContainerStyle,
  keyExtractor,
  rowHeight: _rowHeight,
  showsFirstOf = Object.is,
  ...rest
}: RowsProps<Item>) {
  const { data } = rest;
  const [startIndex] = useState(() => {
    const firstItem = lastList.firstVisible();
    return firstItem && data ? data.findIndex((item) => showsFirstOf(item, firstItem)) : 0;
  });
  const firstKey = keyExtractor && data?.length ? keyExtractor(data[0]!, 0) : '';
  return (
    <FlashList
      initialScrollIndex={startIndex > 0 && data?.[startIndex] ? startIndex : undefined}
      keyboardShouldPersistTaps="handled"
      {...rest}
      keyExtractor={
        keyExtractor && ((item: Item, index: number) => `${firstKey} ${keyExtractor(item, index)}`)
      }
      CellRendererComponent={Cell}
      ref={(list) => lastList.set(list)}
      style={compactStyle(style) as ViewStyle}
      contentContainerStyle={compactStyle([ui.column, contentContainerStyle])}
    />
  );
}

/**
 * The wrapper of a row. A row may still report its size while React prepares a shorter list without it.
 * FlashList would then throw an error, which crashes the app.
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
