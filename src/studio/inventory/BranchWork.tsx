/*
 * Shows the studio's branch exceptions in a card, with a choice of branch and a button to mark an
 * open one as handled. The items come from the shared studio state, and only the chosen branch is
 * kept locally. `Work` draws one item and sends `branch.resolve` for it.
 */
import { useState } from 'react';

import type { BranchWorkItem } from '@/core/wire/studio/orders';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { labelOf } from '@/lib/collections';
import { joined } from '@/locale/joined';

import { useStudio } from '../studio';

/** The order items that a pickup branch can't hand over, until the member has dealt with them. */
export function BranchWork() {
  const { branchWork } = useStudio().state;
  // The empty text stands for all branches, and the filter below lets everything through for it.
  const [branchFilter, setBranchFilter] = useState('');
  // Has to stay below the hooks, which React requires to run in the same order on each render.
  if (!branchWork.length) return null;
  // The map merges repeated branches: items of branches a, b and a give two choices, after the
  // fixed one for all.
  const branches = new Map(branchWork.map(({ branch, branchName }) => [branch, branchName]));
  return (
    <Card>
      <SectionTitle title="استثناءات فروع الاستلام" />
      <Choices
        label="الفرع"
        value={branchFilter}
        items={[
          { value: '', label: 'كل فروع مهامي' },
          ...[...branches].map(([value, label]) => ({ value, label })),
        ]}
        onChange={setBranchFilter}
      />
      {branchWork
        .filter(({ branch }) => !branchFilter || branch === branchFilter)
        .map((work) => (
          <Work key={work.order + work.offer} work={work} />
        ))}
    </Card>
  );
}

function Work({ work }: { work: BranchWorkItem }) {
  const { act, busyWith } = useStudio();
  const { order, offer, branchName, title, quantity, reason, state, ended } = work;
  // Both ids together name the item, as in the fields of `branch.resolve`. `act` and `busyWith`
  // must get the same key, or the button wouldn't show its own progress.
  const key = order + offer;
  return (
    <Box style={styles.work}>
      <Text userContent>
        {joined([branchName, `${title} × ${quantity}`, labelOf(REASONS, reason), stateText(work)])}
      </Text>
      {!ended && state === 'open' ? (
        <Button
          outline
          title="تمت معالجة الاستثناء"
          busy={busyWith(key)}
          onPress={() => void act('branch.resolve', { order, offer }, { key })}
        />
      ) : null}
    </Box>
  );
}

/**
 * `ended` goes before `state`: an item that ended while still 'open' reads as ended, and `Work`
 * offers no button for it.
 */
function stateText({ ended, state }: BranchWorkItem): string {
  if (ended) return 'انتهى البند';
  return state === 'done' ? 'تمت المعالجة' : 'قيد المعالجة';
}

/**
 * Labels by the code in an item's `reason`; a new code needs an entry here to get its own label.
 */
const REASONS: Record<string, string> = { stock: 'نقص صنف', count: 'فرق جرد', holiday: 'عطلة' };

const styles = { work: { gap: 8 } } as const;
