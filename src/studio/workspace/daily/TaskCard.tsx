/*
 * Shows a task with its company, due time and last history entries, and the buttons that change
 * it. A task outside the archive can be marked done or reopened; with `canManage` it can also be
 * edited through `onEdit` or moved into and out of the archive. Both toggles send the opposite of
 * the current flag, under separate busy keys, so that one button's progress doesn't show on the
 * other.
 */
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { HubTask } from '@/core/wire/studio/hub';
import { Card } from '@/kit/content/Card';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { momentText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { labelOf } from '@/lib/collections';
import { joined } from '@/locale/joined';

import { useWorkspace } from '../workspace';
import { isLate } from './tasks';

/**
 * The negative `slice` below counts from the end: of 8 entries the last 5 are shown, and a shorter
 * history is shown whole.
 */
const MAX_HISTORY = 5;

export function TaskCard({ task, onEdit }: { task: HubTask; onEdit: () => void }) {
  const { state, act, busyWith } = useWorkspace();
  const { id, title, due, done, archived, canManage, history } = task;
  // If this is undefined, the card calls the task personal and leaves out the line about the
  // assignee.
  const company = state.companies.find((company) => company.id === task.company);
  return (
    <Card about={title}>
      <Text userContent accessibilityRole="header" weight="bold" size={16}>
        {`${done ? '✓ ' : ''}${title}`}
      </Text>
      {company ? <Text userContent>{company.name}</Text> : <Text>مهمة شخصية</Text>}
      {company ? <Text>{`الموظف المسؤول: ${assigneeIn(company, task)}`}</Text> : null}
      <Text>{momentText(due)}</Text>
      {isLate(task, state.now) ? <Text color={colors.red}>تجاوزت الموعد</Text> : null}
      <SmallButtons>
        {archived ? null : (
          <SmallButton
            title={done ? 'إعادة فتح المهمة' : 'تم إنجازها'}
            busy={busyWith(`${id} done`)}
            onPress={() => void act('hub.task', { id, done: !done }, { key: `${id} done` })}
          />
        )}
        {canManage && !archived ? (
          <SmallButton title="تعديل المهمة وتوزيعها" onPress={onEdit} />
        ) : null}
        {canManage ? (
          <SmallButton
            title={archived ? 'استعادة المهمة' : 'أرشفة المهمة'}
            busy={busyWith(`${id} archive`)}
            onPress={() =>
              void act('hub.task.archive', { id, archived: !archived }, { key: `${id} archive` })
            }
          />
        ) : null}
      </SmallButtons>
      {history.slice(-MAX_HISTORY).map(({ action, at }, index) => (
        <Text key={index} size={12} color={colors.ink2}>
          {joined([labelOf(HISTORY, action), momentText(at)])}
        </Text>
      ))}
    </Card>
  );
}

/**
 * An assignee who is no longer active is treated like none at all, so both cases show the same
 * fallback text.
 */
const assigneeIn = ({ members }: StudioCompany, { assignee }: HubTask): string =>
  members.find(({ user, active }) => active && user === assignee)?.name ?? 'غير موزعة على موظف نشط';

const HISTORY = {
  created: 'أُنشئت',
  completed: 'أُنجزت',
  reopened: 'أعيد فتحها',
  updated: 'عُدّلت',
  archived: 'أُرشفت',
  restored: 'أُعيدت من الأرشيف',
};
