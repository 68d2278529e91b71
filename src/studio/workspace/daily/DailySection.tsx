import { useState } from 'react';

import { companyItems } from '@/core/companies';
import type { HubTask } from '@/core/wire/studio/hub';
import { CardList } from '@/kit/content/CardList';
import { Button } from '@/kit/controls/Button';
import { Choice } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { useWorkspace } from '../workspace';
import { TaskCard } from './TaskCard';
import { TaskForm } from './TaskForm';
import { isLate, tasksIn } from './tasks';
import { Templates } from './Templates';

/** The tasks of the member and their companies, and saved replies. */
export function DailySection() {
  const { state } = useWorkspace();
  const [view, setView] = useState('all');
  const [archive, setArchive] = useState(false);
  const [editing, setEditing] = useState<{ task?: HubTask }>();

  const all = tasksIn(state.hub, view);
  const current = all.filter(({ archived }) => !archived);
  const done = current.filter((task) => task.done).length;
  const late = current.filter((task) => isLate(task, state.now)).length;
  return (
    <>
      <CardList
        items={all.filter(({ archived }) => archived === archive)}
        keyOf={({ id }) => id}
        header={
          <>
            <Button title="مهمة جديدة" onPress={() => setEditing({})} />
            <Picker
              label="عرض المهام"
              value={view}
              items={[
                { value: 'all', label: 'كل المهام المتاحة لي' },
                { value: 'personal', label: 'مهامي الشخصية' },
                ...companyItems(state.companies),
              ]}
              onChange={setView}
            />
            <Box style={ui.box}>
              <Text accessibilityRole="header" weight="bold">
                المهام التي يمكنك الوصول إليها
              </Text>
              <Text>{`مفتوحة: ${current.length - done} · مكتملة: ${done} · متأخرة: ${late}`}</Text>
            </Box>
            <Box style={ui.row}>
              <Choice label="عرض الأرشيف" selected={archive} onPress={() => setArchive(!archive)} />
            </Box>
          </>
        }
        empty={<Text color={colors.ink2}>لا مهام في هذا العرض.</Text>}
        footer={<Templates />}
      >
        {(task) => <TaskCard task={task} onEdit={() => setEditing({ task })} />}
      </CardList>
      {editing ? <TaskForm {...editing} onClose={() => setEditing(undefined)} /> : null}
    </>
  );
}
