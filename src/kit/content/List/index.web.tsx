import type { Ref } from 'react';
import { Dimensions, FlatList, View } from 'react-native';

import { compactStyle } from '../../look/scale';
import { ui } from '../../look/ui';
import type { ListProps } from './types';

/** Renders one row first, then two at a time, for up to three screen heights above and below. */
const TALL_ROWS = { initialNumToRender: 1, maxToRenderPerBatch: 2, windowSize: 7 };

function shortRows(rowHeight: number) {
  const screenful = Math.ceil(Dimensions.get('window').height / rowHeight);
  return { initialNumToRender: screenful, maxToRenderPerBatch: screenful, windowSize: 3 };
}

/** A FlatList, because FlashList breaks right-to-left layouts in a browser. */
export function List<Item>({
  ref,
  style,
  contentContainerStyle,
  numColumns = 1,
  perRow: _perRow,
  showsFirstOf: _showsFirstOf,
  rowHeight,
  renderItem,
  ...rest
}: ListProps<Item>) {
  const cellStyle = { width: `${100 / numColumns}%` } as const;
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      {...(rowHeight ? shortRows(rowHeight) : TALL_ROWS)}
      {...rest}
      key={numColumns}
      ref={ref as Ref<FlatList<Item>>}
      style={compactStyle(style)}
      contentContainerStyle={compactStyle([ui.column, contentContainerStyle])}
      numColumns={numColumns}
      renderItem={
        numColumns > 1 ? (info) => <View style={cellStyle}>{renderItem(info)}</View> : renderItem
      }
    />
  );
}
