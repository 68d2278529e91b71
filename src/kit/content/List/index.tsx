import { FlashList, useFlashListContext, type FlashListRef } from '@shopify/flash-list';
import { useImperativeHandle, useState } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

import { compactStyle } from '../../look/scale';
import { ui } from '../../look/ui';
import type { ListProps } from './types';

/**
 * A list of any length: only what is near the screen exists. Rows of another width are another list:
 * whoever unfolds their phone goes on there with what was first in sight.
 */
export function List<Item>({ ref, perRow, ...rest }: ListProps<Item>) {
  const columns = perRow ?? rest.numColumns;
  const [place] = useState(newPlace<Item>);
  useImperativeHandle(ref, () => place.list()!, [place, columns]);
  return <Rows key={columns} {...rest} place={place} />;
}

/** Knows the list that is on screen, also while the next one is prepared. */
function newPlace<Item>() {
  let shown: FlashListRef<Item> | null = null;
  return {
    show: (list: FlashListRef<Item> | null) => void (shown = list),
    list: () => shown,
    /** None at the top. Under the items, where none is in sight either, it is the last one. */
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
 * While it grows it holds on to the row that is seen first, by its key. Where another item comes first
 * it is another list, in which nobody should be taken to that row: all its keys are new.
 */
function Rows<Item>({
  place,
  style,
  contentContainerStyle,
  keyExtractor,
  rowHeight: _seenByItself,
  holds = Object.is,
  ...rest
}: RowsProps<Item>) {
  const { data } = rest;
  const [start] = useState(() => {
    const seen = place.firstSeen();
    return seen && data ? data.findIndex((item) => holds(item, seen)) : 0;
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
