/*
 * Draws a table from the wire format in one of two layouts that suit a narrow screen. Table looks
 * at all rows and picks either Grid, which keeps two aligned columns, or a list of cards, where
 * RowCells turns a row into labelled cells and Cell draws each of them. The form id and the Node
 * component are only handed down, so that elements nested in a cell can be drawn as part of the
 * surrounding form.
 */
import type { AdminElement, AdminTable, RichRun } from '@/core/wire/staffPage';
import { LazyRows } from '@/kit/data/lazy';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';

import { cardStyle, isShort } from './looks';
import type { ContainerProps, NodeComponent } from './node';
import { Rich } from './Rich';

type Row = AdminTable['rows'][number];

/** A simple table with two columns is drawn as a grid. In any other table each row is a card. */
export function Table({ n, form, inCard = false, Node }: ContainerProps<AdminTable>) {
  const { head, rows } = n;
  if (!rows.length) return null;
  // One row with nodes, or with one or three cells, is enough to turn the whole table into cards,
  // since Grid draws neither nodes nor a third column width.
  const hasTwoColumns = rows.every(({ cells, nodes }) => !nodes && cells.length === 2);
  // Two headings are enough for a grid. Otherwise the first cells act as the labels, and each must
  // be short; a missing first cell is tested as an empty list.
  const hasLabels = head.length === 2 || rows.every(({ cells }) => isShort(cells[0] ?? []));
  if (hasTwoColumns && hasLabels) return <Grid head={head} rows={rows} inCard={inCard} />;
  return (
    <Box style={styles.cards}>
      <LazyRows items={rows} rowHeight={180}>
        {(row, index) => (
          <Box key={index} style={cardStyle(inCard)}>
            <RowCells head={head} row={row} form={form} Node={Node} />
          </Box>
        )}
      </LazyRows>
    </Box>
  );
}

function Grid({ head, rows, inCard }: { head: string[]; rows: Row[]; inCard: boolean }) {
  // A head of any other length is not drawn. The first row then gets no line above it, as nothing
  // stands over it.
  const hasHead = head.length === 2;
  return (
    <Box style={inCard ? styles.innerGrid : styles.grid}>
      {hasHead ? (
        <Box style={styles.head}>
          {head.map((label, index) => (
            <Box key={index} style={index ? styles.second : styles.first}>
              <Text size={12.5} color={colors.ink2}>
                {label}
              </Text>
            </Box>
          ))}
        </Box>
      ) : null}
      <LazyRows items={rows} rowHeight={43}>
        {({ cells }, index) => (
          <Box key={index} style={[styles.row, (index > 0 || hasHead) && styles.hairline]}>
            {cells.map((cell, column) => (
              <Box key={column} style={column ? styles.second : styles.first}>
                <Rich c={cell} size={14} />
              </Box>
            ))}
          </Box>
        )}
      </LazyRows>
    </Box>
  );
}

interface RowCellsProps {
  head: string[];
  row: Row;
  form: string;
  Node: NodeComponent;
}

function RowCells({ head, row, ...around }: RowCellsProps) {
  // Cells and nodes can differ in length, so the longer list counts: one cell and three node
  // columns give three columns.
  const count = Math.max(row.cells.length, row.nodes?.length ?? 0);
  // Empty columns are dropped, but "at" keeps the original position for the heading. If column 0
  // is empty and 1 and 2 are filled, column 1 becomes the title without a label, and column 2
  // still gets head[2].
  const filledCells = Array.from({ length: count }, (_, column) => ({
    at: column,
    cell: row.cells[column] ?? [],
    nodes: row.nodes?.[column] ?? [],
  })).filter(({ cell, nodes }) => cell.length || nodes.length);
  // The first column is the title of the card.
  return filledCells.map(({ at, cell, nodes }, index) => (
    <Cell
      key={at}
      label={index ? head[at] : undefined}
      cell={cell}
      nodes={nodes}
      {...around}
      isTitle={index === 0}
    />
  ));
}

interface CellProps extends Pick<RowCellsProps, 'form' | 'Node'> {
  label: string | undefined;
  cell: RichRun[];
  nodes: AdminElement[];
  isTitle: boolean;
}

function Cell({ label, cell, nodes, form, isTitle, Node }: CellProps) {
  // A short text stands beside its label. Longer texts and nodes go below it.
  const isPair = !nodes.length && isShort(cell);
  const caption = label ? (
    <Text size={isPair ? 13 : 12.5} color={colors.ink3}>
      {label}
    </Text>
  ) : null;
  // Nodes take precedence: a cell that has them is drawn without its text. In a title only the
  // first node gets boldFirst.
  if (nodes.length) {
    return (
      <Box style={styles.column}>
        {caption}
        {nodes.map((node, index) => (
          <Node key={index} n={node} form={form} inCard boldFirst={isTitle && index === 0} />
        ))}
      </Box>
    );
  }
  return (
    <Box style={caption && isPair ? styles.pair : styles.column}>
      {caption}
      <Rich c={cell} size={isTitle ? 15.5 : 14.5} boldFirst={isTitle} />
    </Box>
  );
}

const grid = { borderRadius: 14, overflow: 'hidden' } as const;
const row = { flexDirection: 'row', gap: 10, paddingHorizontal: 12, paddingVertical: 10 } as const;

/**
 * The header and the rows share the widths 1 and 1.4, which keeps the columns aligned: 240 units
 * left after the gap become 100 and 140.
 */
const styles = {
  cards: { gap: 10 },
  grid: { ...grid, borderWidth: 1, borderColor: colors.line, backgroundColor: bgTone('#fff') },
  innerGrid: { ...grid, backgroundColor: colors.lightSoft },
  head: { ...row, paddingVertical: 8, backgroundColor: colors.g2 },
  row,
  hairline: { borderTopWidth: 1, borderTopColor: bgTone('#EDF0F4') },
  first: { flex: 1 },
  second: { flex: 1.4 },
  column: { gap: 6 },
  pair: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignItems: 'center',
    columnGap: 10,
  },
} as const;
