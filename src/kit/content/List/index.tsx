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
  const [place] = useState(newPlace<Item>);
  useImperativeHandle(ref, () => place.list()!, [place, columns]);
  return <Rows key={columns} {...rest} place={place} />;
}

/** Remembers the list on screen while React prepares the next one. */
function newPlace<Item>() {
  let shown: FlashListRef<Item> | null = null;
  return {
    show: (list: FlashListRef<Item> | null) => void (shown = list),
    list: () => shown,
    /** The first visible item; undefined at the top of the list, the last item below it. */
    firstSeen() {
      if (!shown?.getLayout(0)) return undefined;
      if (shown.getAbsoluteLastScrollOffset() <= shown.getFirstItemOffset()) return undefined;
      return shown.props.data?.at(shown.getFirstVisibleIndex());
    },
  };
}

interface RowsProps<Item> extends Omit<ListProps<Item>, 'ref' | 'perRow'> {
  place: ReturnType<typeof newPlace<Item>>;
}

/**
 * FlashList keeps the first visible row in place, which it finds by its key. That is right while the list
 * grows, but not when other items replace it. So every key also contains the key of the first item.
 */
function Rows<Item>({
  place,
  style,
  contentContainerStyle,
  keyExtractor,
  rowHeight: _seenByItself,
  showsFirstOf = Object.is,
  ...rest
}: RowsProps<Item>) {
  const { data } = rest;
  const [start] = useState(() => {
    const seen = place.firstSeen();
    return seen && data ? data.findIndex((item) => showsFirstOf(item, seen)) : 0;
  });
  const beginning = keyExtractor && data?.length ? keyExtractor(data[0]!, 0) : '';
  return (
    <FlashList
      initialScrollIndex={start > 0 && data?.[start] ? start : undefined}
      keyboardShouldPersistTaps="handled"
      {...rest}
      keyExtractor={
        keyExtractor && ((item: Item, at: number) => `${beginning} ${keyExtractor(item, at)}`)
      }
      CellRendererComponent={Cell}
      ref={(list) => place.show(list)}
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
