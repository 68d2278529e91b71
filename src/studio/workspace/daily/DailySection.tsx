/*
 * Shows the hub's tasks for a chosen view, with counts above them and saved replies below. The
 * view narrows the tasks first, then the archive switch picks which of those are listed; the
 * counts leave archived tasks out either way. New tasks and edits share one TaskForm, which is
 * rendered while `openForm` is set.
 */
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
  // Holds 'all', 'personal' or the id of a company, the values that `tasksIn` tells apart.
  const [view, setView] = useState('all');
  const [showsArchive, setShowsArchive] = useState(false);
  // Undefined keeps the form closed, `{}` opens it for a new task, and `{ task }` opens it to edit
  // that task.
  const [openForm, setOpenForm] = useState<{ task?: HubTask }>();

  // Current and archived tasks come mixed, so each use below has to filter by `archived`.
  const tasks = tasksIn(state.hub, view);
  const activeTasks = tasks.filter(({ archived }) => !archived);
  const doneCount = activeTasks.filter((task) => task.done).length;
  // Late tasks are counted among the open ones too: 5 active tasks with 2 done and 1 late read as
  // 3 open, 2 done, 1 late. `isLate` compares times as text, which needs both in the same format.
  const lateCount = activeTasks.filter((task) => isLate(task, state.now)).length;
  return (
    <>
      <CardList
        items={tasks.filter(({ archived }) => archived === showsArchive)}
        keyOf={({ id }) => id}
        header={
          <>
            <Button title="مهمة جديدة" onPress={() => setOpenForm({})} />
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
              <Text>{`مفتوحة: ${activeTasks.length - doneCount} · مكتملة: ${doneCount} · متأخرة: ${lateCount}`}</Text>
            </Box>
            <Box style={ui.row}>
              <Choice
                label="عرض الأرشيف"
                selected={showsArchive}
                onPress={() => setShowsArchive(!showsArchive)}
              />
            </Box>
          </>
        }
        empty={<Text color={colors.ink2}>لا مهام في هذا العرض.</Text>}
        footer={<Templates />}
      >
        {(task) => <TaskCard task={task} onEdit={() => setOpenForm({ task })} />}
      </CardList>
      {openForm ? <TaskForm {...openForm} onClose={() => setOpenForm(undefined)} /> : null}
    </>
  );
}
