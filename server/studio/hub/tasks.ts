import { MANAGER_ROLES, holdsRole } from '@/core/companies';
import { timeOf } from '@/lib/dates';

import { idOf, iso, refuse } from '../../http';
import type { Context } from '../part';
import type { HubDatabase } from './database';
import { requiredText } from './input';
import { addNotice } from './notices';
import type { HubPart } from './part';

type StoredTask = HubDatabase['tasks'][number];

export const tasks: HubPart = {
  actions: {
    /** Creates a task. With an `id`, marks the existing task as done or not done. */
    'hub.task'(context, input) {
      const { db, me, newId } = context;
      if (input.id !== undefined) return setDone(context, input);
      const companyId = input.company ? String(input.company) : undefined;
      if (companyId && !holdsRole(db.companies, companyId, me.id, MANAGER_ROLES)) {
        refuse(403, 'إنشاء وتوزيع مهام الشركة للمالك أو المدير.');
      }
      const task: StoredTask = {
        id: newId(),
        owner: me.id,
        title: requiredText(input.title),
        due: dueTimeIn(input),
        done: false,
        archived: false,
        remind: true,
        ...(companyId && { company: companyId }),
        history: [],
      };
      assign(context, task, input);
      addToHistory(context, task, 'created');
      db.hub.tasks.push(task);
    },

    'hub.task.update'(context, input) {
      const task = findManagedTask(context, input);
      if (task.archived) refuse(409, 'أعد فتح المهمة المؤرشفة قبل تعديلها.');
      Object.assign(task, { title: requiredText(input.title), due: dueTimeIn(input) });
      if (input.assignee !== undefined) assign(context, task, input);
      addToHistory(context, task, 'updated');
    },

    'hub.task.archive'(context, input) {
      const task = findManagedTask(context, input);
      const { archived } = input;
      if (typeof archived !== 'boolean' || archived === task.archived) {
        return refuse(400, 'اختر حالة أرشفة صالحة.');
      }
      task.archived = archived;
      addToHistory(context, task, archived ? 'archived' : 'restored');
    },
  },

  dataFor(context) {
    const visibleTasks = context.db.hub.tasks
      .filter((task) => maySee(context, task))
      .map((task) => {
        const { owner: _owner, ...fields } = task;
        return { ...fields, canManage: canManage(context, task) };
      });
    return {
      tasks: visibleTasks.filter(({ archived }) => !archived),
      archivedTasks: visibleTasks.filter(({ archived }) => archived),
    };
  },
};

function setDone(context: Context, input: Record<string, unknown>): void {
  const task = findTask(context, input);
  const { done } = input;
  if (typeof done !== 'boolean' || task.archived) {
    return refuse(409, 'اختر حالة صالحة لمهمة غير مؤرشفة.');
  }
  if (done === task.done) return;
  task.done = done;
  addToHistory(context, task, done ? 'completed' : 'reopened');
}

const findTask = (context: Context, { id }: Record<string, unknown>): StoredTask =>
  context.db.hub.tasks.find((task) => task.id === id && maySee(context, task)) ??
  refuse(404, 'المهمة غير موجودة.');

function findManagedTask(context: Context, input: Record<string, unknown>): StoredTask {
  const task = findTask(context, input);
  return canManage(context, task) ? task : refuse(403, 'تعديل وتوزيع المهمة للمالك أو المدير فقط.');
}

/** A company's managers can change its tasks, whoever created them. */
const canManage = ({ db, me }: Context, { company, owner }: StoredTask): boolean =>
  company ? holdsRole(db.companies, company, me.id, MANAGER_ROLES) : owner === me.id;

const maySee = (context: Context, task: StoredTask): boolean =>
  canManage(context, task) ||
  (task.assignee === context.me.id && isEmployee(context, task, context.me.id));

const isEmployee = ({ db }: Context, { company }: StoredTask, userId: number): boolean =>
  db.companies
    .find(({ id }) => id === company)
    ?.members.some((member) => member.user === userId && member.active) ?? false;

function assign(context: Context, task: StoredTask, { assignee }: Record<string, unknown>): void {
  if (!assignee) {
    delete task.assignee;
    return;
  }
  if (!task.company) refuse(400, 'المهمة الشخصية لا توزّع على فريق.');
  const userId = idOf(assignee);
  if (!userId || !isEmployee(context, task, userId))
    return refuse(400, 'اختر موظفًا نشطًا من الشركة نفسها.');
  if (userId !== task.assignee && userId !== context.me.id) {
    addNotice(context, userId, 'أُسندت إليك مهمة', task.title);
  }
  task.assignee = userId;
}

function dueTimeIn({ due }: Record<string, unknown>): string {
  const time = typeof due === 'string' ? timeOf(due) : null;
  return time === null ? refuse(400, 'راجع الحقول المطلوبة وطولها.') : iso(time);
}

const addToHistory = ({ now }: Context, task: StoredTask, action: string) =>
  void task.history.push({ action, at: now });
