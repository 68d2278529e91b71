/*
 * Shows the rows of an import with old and new price and quantity, and saves those that the member
 * keeps. The rows live in local state, apart from the studio's inventory, which supplies the
 * titles. Confirming and refreshing share one `useAction`, so neither can start while the other
 * runs, and an error of either appears above the buttons.
 */
import { useState } from 'react';

import { money } from '@/core/amounts';
import { studio } from '@/core/documents';
import { Card } from '@/kit/content/Card';
import { CardList } from '@/kit/content/CardList';
import { Button } from '@/kit/controls/Button';
import { SmallButton } from '@/kit/controls/SmallButton';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { OverPage } from '@/kit/frames/OverPage';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';

import { fullTitle, useStudio } from '../studio';
import { previewStock, type StockImportRow } from './stockCsv';

interface StockReviewProps {
  /** The pasted text, which is compared again after a refresh. */
  csv: string;
  /**
   * The rows to start with; they are read on the first render only.
   */
  rows: StockImportRow[];
  onClose: () => void;
}

/** Shows the changes of an import, line by line, before they are saved. */
export function StockReview({ csv, rows, onClose }: StockReviewProps) {
  const { state, send, reload } = useStudio();
  // Local, because leaving out a line must change neither the inventory nor the parent's rows.
  const [keptRows, setKeptRows] = useState(rows);
  const { run, busyWith, busy, error } = useAction();

  // A row carries just the offer's id, so its title is looked up here.
  const titles = new Map(state.inventory.map((offer) => [offer.id, fullTitle(offer)]));

  async function refresh() {
    const { inventory } = await studio.load();
    setKeptRows(previewStock(csv, inventory));
    await reload();
  }
  // The order matters: if `send` fails, `onClose` isn't reached, and the review stays open with
  // the kept rows and the error.
  async function saveRows() {
    await send('offer.bulk', { rows: keptRows });
    onClose();
  }

  // Old values stand before the arrow and new ones after it, which in right-to-left text reads
  // from right to left. A row is left out by comparing objects, which works because the list draws
  // the very objects in `keptRows`. With no rows left, confirming is disabled.
  return (
    <OverPage title="مراجعة تغييرات المخزون" onClose={onClose}>
      <Box style={styles.list}>
        <CardList items={keptRows} keyOf={({ offer }) => offer}>
          {(row) => (
            <Card about={titles.get(row.offer)}>
              <Text userContent weight="bold">
                {titles.get(row.offer)}
              </Text>
              <Text size={13} color={colors.ink2}>{`سطر ${row.row} · ${ltr(row.offer)}`}</Text>
              <Text>
                {`${ltr(money(row.previousPrice, row.currency))} ← ${ltr(money(row.price, row.currency))} · الكمية ${row.previousStock} ← ${row.stock}`}
              </Text>
              <SmallButton
                danger
                title="استبعاد السطر"
                onPress={() =>
                  setKeptRows((keptRows) => keptRows.filter((keptRow) => keptRow !== row))
                }
              />
            </Card>
          )}
        </CardList>
      </Box>
      <Box style={styles.foot}>
        <Feedback error={error} />
        <Button
          title="تأكيد الأسطر المختارة"
          busy={busyWith('confirm')}
          disabled={busy || !keptRows.length}
          onPress={() => void run('confirm', saveRows)}
        />
        <Button
          outline
          title="تحديث المعاينة من المخزون الحالي"
          busy={busyWith('refresh')}
          disabled={busy}
          onPress={() => void run('refresh', refresh)}
        />
      </Box>
    </OverPage>
  );
}

/**
 * The list takes the height that is left, which keeps the buttons in view below it.
 */
const styles = {
  list: { flex: 1 },
  foot: { gap: 10, paddingHorizontal: 20, paddingVertical: 16 },
} as const;
